using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A child of a lake.</summary>
[TypeKey<GenNodeComponentDescrView>("lake_tmp_points_ch")]
public sealed class LakeTmpPointsGenLayerChildDescrView : GenLayerChildDescrView;
