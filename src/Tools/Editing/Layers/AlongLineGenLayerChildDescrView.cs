using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A kind that lines up along a line.</summary>
[TypeKey<GenNodeComponentDescrView>("along_line_ch")]
public sealed class AlongLineGenLayerChildDescrView : GenLayerChildDescrView;
