namespace Game;

/// <summary>An animal with a pillow of its own. Despite its name, the class is still in use.</summary>
public sealed class AnimalSlotUnitControllerOld : AFigureSlotUnitController;
