using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tints an image or a text by state.</summary>
public sealed class StateGraphic : StateElement<Graphic, StateGraphicInfo>;

public sealed class StateGraphicInfo : StateGraphicInfoBase<Graphic>;
