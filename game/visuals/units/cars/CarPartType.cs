/*
 * Selects the part that CarSkinDefinition.HasPart looks for; a combined value such as 3 matches
 * none.
 */
namespace Game;

public enum CarPartType
{
    Any = -1,
    Undefined = 0,
    FrontAttachment = 1,
    BackAttachment = 2,
    Wheel = 4,
    BodyDetail = 8,
    WheelDetail = 16,
}
