namespace Game;

/// <summary>An animal on a pillow of its own. It rests there, or runs. In spite of its name it is in use: it belongs to the old friends.</summary>
public sealed class AnimalSlotUnitControllerOld : AFigureSlotUnitController;
