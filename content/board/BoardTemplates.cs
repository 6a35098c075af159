using Engine;
using Game.Board.Slots;

namespace Content.Board;

public static class BoardTemplates
{
    public static readonly Template<SlotManager> Slots = new(() =>
        new SceneObject("Slots", Rect.Upright(516, 271, 321)).Add(new SlotManager()));

    public static readonly Template<RoadSlotManager> RoadSign = new(() =>
        new SceneObject("RoadSign", Rect.Fill()).Add(new RoadSlotManager()));
}
