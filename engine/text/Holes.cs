using SkiaSharp;

namespace Engine;

/// <summary>The holes of letters, as in an o. Ink round a letter fills them.</summary>
static class Holes
{
    /// <summary>The outer contours alone, or none if the letter has no holes.</summary>
    public static SKPath? Fill(SKPath letter)
    {
        using var contours = new SKPathMeasure(letter, forceClosed: true);
        using var shapes = new SKPath.OpBuilder();
        int count = 0;
        do
        {
            using var pen = new SKPathBuilder();
            contours.GetSegment(0, contours.Length, pen, startWithMoveTo: true);
            pen.Close();
            using var contour = pen.Detach(); // by itself it is filled, whichever way it runs
            shapes.Add(contour, SKPathOp.Union);
            count++;
        }
        while (contours.NextContour());

        var solid = new SKPath();
        shapes.Resolve(solid);
        if (Count(solid) < count) return solid;
        solid.Dispose();
        return null;
    }

    static int Count(SKPath path)
    {
        using var contours = new SKPathMeasure(path);
        int count = 1;
        while (contours.NextContour()) count++;
        return count;
    }
}
