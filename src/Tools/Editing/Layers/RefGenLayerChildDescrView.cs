using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A child of a layer that stands for another.</summary>
[TypeKey<GenNodeComponentDescrView>("ref_ch")]
public sealed class RefGenLayerChildDescrView : GenLayerChildDescrView;
