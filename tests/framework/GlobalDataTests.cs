namespace Tests;

/// <summary>Two data assets. When the first one is registered, it requests the second one from <see cref="GlobalData"/>.</summary>
public static class LinkedData
{
    public sealed class Requesting : DataAsset, IGlobalDataRegisteredCallback, IGlobalDataUnregisteredCallback
    {
        public List<string> FoundNames { get; } = [];

        public void OnRegisteredInGlobalData() => FoundNames.Add(GlobalData.Get<Requested>()!.Name);

        public void OnUnregisteredFromGlobalData() => FoundNames.Add(GlobalData.Get<Requesting>()!.Name);
    }

    /// <summary>
    /// A data asset that looks for itself in <see cref="GlobalData"/> during its creation, and must not find itself there yet.
    /// </summary>
    public sealed class Requested : DataAsset
    {
        public bool WasUnregistered { get; } = GlobalData.Get<Requested>() == null;
    }

    [InGlobalData] public static readonly Asset<Requesting> First = new(() => new());
    [InGlobalData] public static readonly Asset<Requested> Second = new(() => new());
}

public class GlobalDataTests() : GameTest(typeof(LinkedData).Assembly)
{
    [Fact]
    public void A_data_asset_can_request_all_other_data_assets_from_GlobalData_when_notified_of_its_registration()
    {
        var first = GlobalData.Get<LinkedData.Requesting>()!;
        Assert.True(GlobalData.UnregisterData(first));
        Assert.Equal(["Second", "First"], first.FoundNames);
        Assert.Null(GlobalData.Get<LinkedData.Requesting>());
        Assert.True(GlobalData.Get<LinkedData.Requested>()!.WasUnregistered);
    }
}
