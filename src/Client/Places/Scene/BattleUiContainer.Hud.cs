using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The HUD, and what shows while it is away.</content>
public sealed partial class BattleUiContainer
{
    [Authored] public MainUiController MainUiController { get; private set; }

    [Authored] public DpadController DpadController { get; private set; }

    [Authored] public BattleNotificationController BattleNotificationController { get; private set; }

    [Authored] public DeathScreenController DeathScreenController { get; private set; }

    [Authored] public ConversationController ConversationController { get; private set; }

    [Authored] public SkipCutsceneController SkipCutsceneController { get; private set; }

    /// <summary>
    /// Initialised by InitManagers, ahead of InitParts, but disposed of with the other parts.
    /// </summary>
    [Authored] public CharacterMarkersManager CharacterMarkers { get; private set; }

    /// <summary>
    /// Has no part in ShowParts: a hit can show it while the HUD is hidden.
    /// </summary>
    [Authored] public DamageVignetController DamageVignet { get; private set; }
}
