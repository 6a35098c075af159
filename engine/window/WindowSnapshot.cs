using Raylib_cs;

namespace Engine;

/// <summary>Keeps a file up to date with what the window shows, for tests and for looking at a game without a screen.</summary>
sealed class WindowSnapshot(string file)
{
    const double Seconds = 1;

    double _next;
    Task _saving = Task.CompletedTask;

    /// <summary>Takes a picture when it is time. The screen must be drawn and not yet shown.</summary>
    public void Add(double now)
    {
        if (now < _next || !_saving.IsCompleted) return;
        _next = now + Seconds;
        var picture = Bitmap.OfScreen(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var taken = DateTime.Now;
        _saving = Task.Run(() => Save(picture, taken));
    }

    /// <summary>The time of the file tells how old the picture is.</summary>
    void Save(Bitmap picture, DateTime taken)
    {
        try
        {
            picture.Save(file);
            File.SetLastWriteTime(file, taken);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"the picture cannot be written: {e.Message}");
        }
    }
}
