using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>Builder mode, and what floats over buildings.</content>
public sealed partial class BattleUiContainer
{
    [Authored] public BuilderUiController BuilderUi { get; private set; }

    [Authored] public BuildButtonsController BuildButtons { get; private set; }

    /// <summary>Leads back to the draft, the selected building or the open ground.</summary>
    [Authored] public FollowPointer BuilderPointer { get; private set; }

    /// <summary>In the place of the HUD's panel, which builder mode hides.</summary>
    [Authored] public BattlepassTaskHudWidget PinnedTask { get; private set; }

    [Authored] public CraftTimersManager CraftTimers { get; private set; }

    [Authored] public RepairNotifyController RepairNotify { get; private set; }
}
