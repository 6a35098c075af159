namespace Content;

/// <summary>The steps in which a new plane is put together, in the window that presents it.</summary>
static class PlaneBuilding
{
    public static readonly Asset<PlaneBuildAnimation> Steps = new(() => new()
    {
        Components =
        [
            Step("Gear", PlanePartType.Undefined, 340, 20),
            Step("Tail", PlanePartType.Tail, 60, 120),
            Step("WingLeft", PlanePartType.WingLeft, 200, 250),
            Step("WingRight", PlanePartType.WingRight, 20, 60),
            Step("Propeller", PlanePartType.Propeller, 250, 340),
            Step("TopAttachment", PlanePartType.TopAttachment, 120, 200),
        ],
    });

    static PlaneBuildComponent Step(string name, PlanePartType part, float from, float to) =>
        new() { AnimatorBool = name, RequiredComponent = part, AngleRange = new(from, to) };
}
