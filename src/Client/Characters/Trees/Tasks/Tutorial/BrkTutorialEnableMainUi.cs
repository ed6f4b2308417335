/*
 * Gathers switches set in the behaviour tree into one TutorialUiSwitches and hands it to the
 * battle UI in a single call. Nothing of the HUD's former state is read here, so a tree that runs
 * this twice must set again whatever is to stay visible the second time.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows these parts of the HUD and hides the others.</summary>
public sealed class BrkTutorialEnableMainUi : SimpleAction
{
    public SharedBool useButton = new();
    public SharedBool attackButton = new();
    public SharedBool quickButtons = new();
    public SharedBool enemyHealth = new();
    public SharedBool playerHealth = new();
    public SharedBool miniMap = new();
    /// <summary>
    /// Travels under another name: the switches call it OtherUi.
    /// </summary>
    public SharedBool restUi = new();
    public SharedBool shop = new();
    public SharedBool dpad = new();
    public SharedBool inventoryButton = new();
    public SharedBool builderButton = new();
    public SharedBool murdiceButton = new();
    public SharedBool murvelButton = new();
    public SharedBool vaultButton = new();
    public SharedBool technologyButton = new();
    public SharedBool codexWidget = new();
    public SharedBool battlepassWidget = new();
    public SharedBool workshopWidget = new();

    /// <summary>
    /// The arguments are named because they are all plain bools and stand in another order than the
    /// fields. Passed by position, two swapped ones would still compile.
    /// </summary>
    protected override void Apply() => Context.BattleController.BattleUiController.SetTutorialEnabledUi(new TutorialUiSwitches(
        UseButton: useButton.Value, AttackButton: attackButton.Value, QuickButtons: quickButtons.Value, EnemyHealth: enemyHealth.Value,
        PlayerHealth: playerHealth.Value, MiniMap: miniMap.Value, Dpad: dpad.Value, InventoryButton: inventoryButton.Value,
        OtherUi: restUi.Value, Shop: shop.Value, Builder: builderButton.Value, Murdice: murdiceButton.Value,
        Murvel: murvelButton.Value, Vault: vaultButton.Value, CodexWidget: codexWidget.Value,
        BattlepassWidget: battlepassWidget.Value, WorkshopWidget: workshopWidget.Value));
}
