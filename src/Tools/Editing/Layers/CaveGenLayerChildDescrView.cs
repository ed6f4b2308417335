using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A child of a cave.</summary>
[TypeKey<GenNodeComponentDescrView>("cave_ch")]
public sealed class CaveGenLayerChildDescrView : GenLayerChildDescrView;
