using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tints an image or a text by state.</summary>
// Unused: for templates that switch looks by state; ours get by with fewer kinds.
public sealed class StateGraphic : StateElement<Graphic, StateGraphicInfo>;

public sealed class StateGraphicInfo : StateGraphicInfoBase<Graphic>;
