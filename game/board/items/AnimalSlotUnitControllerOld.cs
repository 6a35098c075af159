namespace Game;

/// <summary>An animal on a pillow of its own. It rests there, or runs.</summary>
public sealed class AnimalSlotUnitControllerOld : AFigureSlotUnitController;
