namespace Engine;

/// <summary>Something that a scene shows or plays, and that has to be read before: otherwise its first frames would wait for it.</summary>
/// <param name="Name">For the log.</param>
/// <param name="Bytes">How much there is to read: its share of the progress.</param>
/// <param name="Load">Reads it on a worker; ends at once when it is there already.</param>
public sealed record Need(string Name, long Bytes, Func<Task> Load);
