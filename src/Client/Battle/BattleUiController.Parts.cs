namespace Murvel.Client.Battle;

/// <content>The parts of the HUD, in their order.</content>
public sealed partial class BattleUiController
{
    /// <param name="text">Translated already.</param>
    /// <param name="limited">It is left out while the same notice is still fresh.</param>
    public void ShowHudNotify(string text, BattleUiNotifyHudType type, string sprite = "", bool limited = false)
    {
        // Awaits MainUiController: show it in the notification HUD.
    }

    public void ShowDamageVignette()
    {
        // Awaits MainUiController: show the damage vignette.
    }

    public void ResetDpadState()
    {
        // Awaits DpadController: enabled as IsEnabled.
    }

    private void InitParts(GameManager manager, BattleController battle)
    {
        // Awaits MainUiController: Init; then the settings button, the connection indicator and the minimap.

        // Awaits BuilderUiController: Init, with the BuildButtonsController.

        // Awaits DpadController: Init; then the notifications, the minimap's renderer and the death screen.

        // Awaits FollowPointer: Init both.

        // Awaits MainUiController: Init the invasion widget, repair and save notices, and conversations.

        Container.TutorialUi.Init(manager, battle, Container);

        // Awaits SkipCutsceneController: Init; then the catch widget and the craft timers.
    }

    private void DisposeParts()
    {
        // Awaits BuilderUiController: hide it if it is up, and Dispose, with the BuildButtonsController.

        // Awaits MainUiController: Dispose, with the joystick and all other parts that InitParts names.

        Container.TutorialUi.Dispose();

        // Awaits CharacterMarkersManager: Dispose.
    }

    private void ShowParts(bool visible)
    {
        // Awaits BuilderController: set its interface's visibility.

        // Awaits CharacterMarkersManager: visible, and whether a cutscene hides them (!_cutsceneEnabledUi).

        // Awaits MainUiController: visible, with _tutorial.OtherUi; minimap, settings, connection, joystick and widgets by _tutorial.

        Container.TutorialUi.SetVisible(visible);
    }

    private void SetPartsInteractible(bool interactible)
    {
        // Awaits MainUiController: it, the joystick and the settings button follow.
    }

    private void SwitchTutorialParts(TutorialUiSwitches allowed)
    {
        // Awaits MainUiController: switch its buttons and bars.

        // Awaits BuilderController: its interface follows allowed.Builder.
    }
}
