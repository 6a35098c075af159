namespace Game;

/// <summary>The pools of objects that are created and removed all the time. They are kept when the game mode changes.</summary>
public static class Pools
{
    sealed class PoolSet
    {
        public readonly SpawnPool SlotItems = new(), UnitsOnTrack = new(), MergeAnims = new(), SlotArrivalAnimPool = new(),
            HintMessages = new(), CurrencyAddDisplays = new(), BuildTemplates = new(), XPChunkPool = new(), CoinHaloPool = new(),
            QuestEntryPool = new();

        public PoolSet()
        {
            var root = new SceneObject("Pools") { Active = false };
            SpawnPool[] all =
            [
                SlotItems, UnitsOnTrack, MergeAnims, SlotArrivalAnimPool, HintMessages, CurrencyAddDisplays, BuildTemplates, XPChunkPool,
                CoinHaloPool, QuestEntryPool,
            ];
            foreach (var pool in all) root.Add(new SceneObject("Pool") { pool });
            Scenes.Active.Add(root);
            Scenes.KeepAcrossScenes(root);
        }
    }

    static readonly PerRun<PoolSet> ThisRun = new(() => new());

    public static SpawnPool SlotItems => ThisRun.Value.SlotItems;
    public static SpawnPool UnitsOnTrack => ThisRun.Value.UnitsOnTrack;
    public static SpawnPool MergeAnims => ThisRun.Value.MergeAnims;
    public static SpawnPool SlotArrivalAnimPool => ThisRun.Value.SlotArrivalAnimPool;
    public static SpawnPool HintMessages => ThisRun.Value.HintMessages;
    public static SpawnPool CurrencyAddDisplays => ThisRun.Value.CurrencyAddDisplays;
    public static SpawnPool XPChunkPool => ThisRun.Value.XPChunkPool;
    public static SpawnPool CoinHaloPool => ThisRun.Value.CoinHaloPool;
    public static SpawnPool QuestEntryPool => ThisRun.Value.QuestEntryPool;

    /// <summary>The pool for the views of units, and for the parts from which these are assembled.</summary>
    public static SpawnPool BuildTemplates => ThisRun.Value.BuildTemplates;
}
