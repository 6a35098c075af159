using System.Reflection;

namespace Engine;

/// <summary>What a host may choose for its run. The defaults are those of a player's machine.</summary>
public sealed record RunOptions
{
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Where the run keeps its files; none for the system's place.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Where chance begins; without a seed one is drawn.</summary>
    public ulong? Seed { get; init; }

    /// <summary>Somebody plays: the log goes to a file, sounds to the speakers, and links to the browser.</summary>
    public bool IsInteractive { get; init; }

    /// <summary>Somebody works on the game: it comes with tools and a gallery of its parts.</summary>
    public bool HasTools { get; init; }

    /// <summary>The message by which the player started the game.</summary>
    public Reminder? Reminder { get; init; }

    /// <summary>What runs beside the game. A test does it on the spot, so that each of its runs is like the last.</summary>
    public TaskScheduler Workers { get; init; } = TaskScheduler.Default;

    /// <summary>Where scenes and data assets are found by type.</summary>
    public IReadOnlyList<Assembly> Content { get; init; } = [];
}
