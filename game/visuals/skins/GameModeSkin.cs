namespace Game.Visuals.Skins;

/// <summary>A look with cars.</summary>
public sealed class GameModeSkin : AGameModeSkin;
