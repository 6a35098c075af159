using Raylib_cs;

namespace Engine;

/// <summary>
/// Writes a screenshot of the window to a file every second, for tests and for checking a game that runs without a screen.
/// </summary>
sealed class WindowSnapshot(string file)
{
    const double SecondsBetweenPictures = 1;

    double _nextTime;
    Task _saving = Task.CompletedTask;

    /// <summary>Takes a screenshot if the next one is due. To be called when a frame has been drawn, and before it is shown.</summary>
    public void TakeIfDue(double now)
    {
        if (now < _nextTime || !_saving.IsCompleted) return;
        _nextTime = now + SecondsBetweenPictures;
        var picture = Bitmap.OfScreen(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var taken = DateTime.Now;
        _saving = Task.Run(() => Save(picture, taken));
    }

    /// <summary>Saves a screenshot. The time of the file says when the screenshot was taken, not when it was written.</summary>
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
