namespace Game;

/// <summary>An animal that is displayed together with the pillow on which it sits. Despite its name, the class is still in use.</summary>
public sealed class AnimalSlotUnitControllerOld : AFigureSlotUnitController;
