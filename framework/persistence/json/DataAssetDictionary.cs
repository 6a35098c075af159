namespace Framework;

/// <summary>The data assets to which saved objects can refer, each with the text that identifies it in the file.</summary>
public sealed class DataAssetDictionary
{
    readonly Dictionary<string, DataAsset> _guidToDataAsset = [];
    readonly Dictionary<DataAsset, string> _dataAssetToGuid = [];

    public IReadOnlyDictionary<string, DataAsset> GuidToDataAsset => _guidToDataAsset;
    public IReadOnlyDictionary<DataAsset, string> DataAssetToGuid => _dataAssetToGuid;

    public void AddEntry(DataAsset asset) => AddEntry(asset.Name, asset);

    /// <summary>Adds an asset with the text that identifies it in saves. Does nothing if the dictionary already has the asset.</summary>
    public void AddEntry(string guid, DataAsset asset)
    {
        if (_dataAssetToGuid.ContainsKey(asset)) return;
        _guidToDataAsset.Add(guid, asset);
        _dataAssetToGuid.Add(asset, guid);
    }

    public bool RemoveEntry(string guid) => _guidToDataAsset.Remove(guid, out var asset) && _dataAssetToGuid.Remove(asset);

    public bool RemoveEntry(DataAsset asset) => _dataAssetToGuid.Remove(asset, out string? guid) && _guidToDataAsset.Remove(guid);
}
