using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>Lays out as another node of the location does.</summary>
[TypeKey<GenNodeComponentDescrView>("ref")]
public sealed class RefGenLayerDescrView : GenLayerDescrView
{
    [DescrKey("layer_name", Always = true)]
    public string LayerName { get; set; } = "";
}
