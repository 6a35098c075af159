using System.Reflection;

namespace Engine;

/// <summary>The options with which a run of the game is created.</summary>
public sealed record RunOptions
{
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>The folder for the files of this run; null for the system's usual folder.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The seed of the random numbers; null for a different one in each run.</summary>
    public ulong? Seed { get; init; }

    /// <summary>
    /// Whether a player uses the game. Otherwise, as in most tests, it writes no log file, plays no sounds and opens no web pages.
    /// </summary>
    public bool IsInteractive { get; init; }

    /// <summary>
    /// Whether the game includes its tools for developers, such as the gallery, a screen that shows parts of the game one at a time.
    /// </summary>
    public bool HasTools { get; init; }

    /// <summary>The reminder on which the player has clicked to start the game; null if it was started in another way.</summary>
    public Reminder? Reminder { get; init; }

    /// <summary>
    /// Runs the actions of <see cref="Run.Work"/>. Most tests run them at once on the calling thread, so that the results do not depend on
    /// the timing of threads.
    /// </summary>
    public TaskScheduler Workers { get; init; } = TaskScheduler.Default;

    /// <summary>The assemblies that are searched for the scenes and data assets of the game.</summary>
    public IReadOnlyList<Assembly> Content { get; init; } = [];
}
