namespace Game;

/// <summary>Where the copies wait that come and go all the time. They outlive a change of the mode.</summary>
public static class Pools
{
    sealed class Homes
    {
        public readonly SpawnPool SlotItems = new(), UnitsOnTrack = new(), MergeAnims = new(), SlotArrivalAnimPool = new(),
            HintMessages = new(), CurrencyAddDisplays = new(), BuildTemplates = new(), XPChunkPool = new(), CoinHaloPool = new(),
            QuestEntryPool = new();

        public Homes()
        {
            var root = new SceneObject("Pools") { Active = false };
            SpawnPool[] all =
            [
                SlotItems, UnitsOnTrack, MergeAnims, SlotArrivalAnimPool, HintMessages, CurrencyAddDisplays, BuildTemplates, XPChunkPool,
                CoinHaloPool, QuestEntryPool,
            ];
            foreach (var pool in all) root.Add(new SceneObject("Pool") { pool });
            Scenes.Active.Add(root);
            Scenes.Keep(root);
        }
    }

    static readonly PerRun<Homes> Here = new(() => new());

    public static SpawnPool SlotItems => Here.Value.SlotItems;
    public static SpawnPool UnitsOnTrack => Here.Value.UnitsOnTrack;
    public static SpawnPool MergeAnims => Here.Value.MergeAnims;
    public static SpawnPool SlotArrivalAnimPool => Here.Value.SlotArrivalAnimPool;
    public static SpawnPool HintMessages => Here.Value.HintMessages;
    public static SpawnPool CurrencyAddDisplays => Here.Value.CurrencyAddDisplays;
    public static SpawnPool XPChunkPool => Here.Value.XPChunkPool;
    public static SpawnPool CoinHaloPool => Here.Value.CoinHaloPool;
    public static SpawnPool QuestEntryPool => Here.Value.QuestEntryPool;

    /// <summary>Views of units that are put together from parts.</summary>
    public static SpawnPool BuildTemplates => Here.Value.BuildTemplates;
}
