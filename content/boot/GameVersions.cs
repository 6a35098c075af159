namespace Content;

public static class GameVersions
{
    public static readonly Asset<GameVersion> Current = new(() => new() { Version = new(1, 0, 0, 0) });
}
