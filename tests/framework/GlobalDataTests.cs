namespace Tests;

/// <summary>The first asks for the second when it is told that it can be found.</summary>
public static class CuriousData
{
    public sealed class Curious : DataAsset, IGlobalDataRegisteredCallback, IGlobalDataUnregisteredCallback
    {
        public List<string> Found { get; } = [];

        public void OnRegisteredInGlobalData() => Found.Add(GlobalData.Get<Known>()!.Name);

        public void OnUnregisteredFromGlobalData() => Found.Add(GlobalData.Get<Curious>()!.Name);
    }

    /// <summary>It is made before anything can be found.</summary>
    public sealed class Known : DataAsset
    {
        public bool IsFirst { get; } = GlobalData.Get<Known>() == null;
    }

    [InGlobalData] public static readonly Asset<Curious> First = new(() => new());
    [InGlobalData] public static readonly Asset<Known> Second = new(() => new());
}

public class GlobalDataTests() : GameTest(typeof(CuriousData).Assembly)
{
    [Fact]
    public void Who_hears_that_it_is_registered_finds_all_others()
    {
        var first = GlobalData.Get<CuriousData.Curious>()!;
        Assert.True(GlobalData.UnregisterData(first));
        Assert.Equal(["Second", "First"], first.Found);
        Assert.Null(GlobalData.Get<CuriousData.Curious>());
        Assert.True(GlobalData.Get<CuriousData.Known>()!.IsFirst);
    }
}
