namespace Murvel.Client.Places;

/// <summary>The parts of the HUD that the tutorial allows; all, unless it says otherwise.</summary>
public sealed record TutorialUiSwitches(
    bool UseButton = true,
    bool AttackButton = true,
    bool QuickButtons = true,
    bool EnemyHealth = true,
    bool PlayerHealth = true,
    bool MiniMap = true,
    bool Dpad = true,
    bool InventoryButton = true,
    bool OtherUi = true,
    bool Shop = true,
    bool Builder = true,
    bool Murdice = true,
    bool Murvel = true,
    bool Vault = true,
    bool CodexWidget = true,
    bool BattlepassWidget = true,
    bool WorkshopWidget = true);
