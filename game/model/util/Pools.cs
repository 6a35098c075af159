namespace Game;

/// <summary>Where the copies wait that come and go all the time. They outlive a change of the mode.</summary>
public static class Pools
{
    sealed class Homes
    {
        public readonly SpawnPool SlotItems = new(), UnitsOnTrack = new(), MergeAnims = new(), SlotArrivalAnims = new(),
            CurrencyAddDisplays = new(), BuildTemplates = new(), XPChunks = new(), CoinHalos = new(), QuestEntries = new();

        public Homes()
        {
            var root = new SceneObject("Pools") { Active = false };
            SpawnPool[] all =
                [SlotItems, UnitsOnTrack, MergeAnims, SlotArrivalAnims, CurrencyAddDisplays, BuildTemplates, XPChunks, CoinHalos, QuestEntries];
            foreach (var pool in all) root.Add(new SceneObject("Pool") { pool });
            Scenes.Active.Add(root);
            Scenes.Keep(root);
        }
    }

    static readonly PerRun<Homes> Here = new(() => new());

    public static SpawnPool SlotItems => Here.Value.SlotItems;
    public static SpawnPool UnitsOnTrack => Here.Value.UnitsOnTrack;
    public static SpawnPool MergeAnims => Here.Value.MergeAnims;
    public static SpawnPool SlotArrivalAnims => Here.Value.SlotArrivalAnims;
    public static SpawnPool CurrencyAddDisplays => Here.Value.CurrencyAddDisplays;
    public static SpawnPool XPChunks => Here.Value.XPChunks;
    public static SpawnPool CoinHalos => Here.Value.CoinHalos;
    public static SpawnPool QuestEntries => Here.Value.QuestEntries;

    /// <summary>Views of units that are put together from parts.</summary>
    public static SpawnPool BuildTemplates => Here.Value.BuildTemplates;
}
