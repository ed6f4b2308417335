using Murvel.Platform.Stages;

namespace Murvel.Platform.Assets;

/// <summary>Loads by address what the content holds.</summary>
public sealed class AssetStore
{
    private readonly Stage _stage;

    internal AssetStore(Stage stage) => _stage = stage;

    /// <summary>Tells those who wait that their loads are complete.</summary>
    internal void Deliver()
    {
    }
}
