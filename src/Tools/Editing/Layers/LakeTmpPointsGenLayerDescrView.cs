using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>Finds points on the shores and in the water of lakes.</summary>
[TypeKey<GenNodeComponentDescrView>("lake_tmp_points")]
public sealed class LakeTmpPointsGenLayerDescrView : GenLayerDescrView;
