using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The parts of a location's interface, as its scene has them.</summary>
public sealed partial class BattleUiContainer : Component
{
    [Authored] public Camera MainCamera { get; private set; }

    /// <summary>What follows things of the world; hidden with the HUD.</summary>
    [Authored] public Canvas HudCanvas { get; private set; }

    [Authored] public Canvas MainCanvas { get; private set; }

    [Authored] public BattlepassTaskTrackingFollowPointersController TaskPointers { get; private set; }

    [Authored] public CatchProcessWidgetController CatchProcessWidget { get; private set; }

    [Authored] public NpcFollowPointer NpcFollowPointer { get; private set; }
}
