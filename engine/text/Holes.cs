using SkiaSharp;

namespace Engine;

/// <summary>Fills the holes in letters, such as the one in an o. Outlines, shadows and glows are drawn from the filled letters.</summary>
static class Holes
{
    /// <summary>Returns the letter without its holes. Null if the letter has neither holes nor overlapping parts.</summary>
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
            using var contour = pen.Detach(); // one contour at a time, because a contour inside another one can count as a hole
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
