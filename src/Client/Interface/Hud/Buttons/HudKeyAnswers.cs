/*
 * Handles presses that nothing else has used: it either tells the player why a key does nothing,
 * or opens the field guide or the quest log. Handlers on one button share the handled flag, and
 * the first to act sets it, so the order of registration in OnInit decides which answer wins. The
 * conditions are evaluated at the press, not at registration.
 */
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Story;
using Murvel.Platform.Input;

namespace Murvel.Client.Interface;

/// <summary>Answers keys whose buttons aren't in the HUD, or not at the moment.</summary>
public sealed class HudKeyAnswers : BattleHudPart
{
    private static readonly ButtonName[] OfHome = [ButtonName.L2, ButtonName.Workshop, ButtonName.PutAll];

    private static readonly ButtonName[] OfLater =
    [
        ButtonName.L1, ButtonName.L3, ButtonName.Right, ButtonName.Codex, ButtonName.Shop, ButtonName.Ladders, ButtonName.Calendar,
        ButtonName.Clan, ButtonName.Chat, ButtonName.FieldGuide,
    ];

    private BattlepassModel Story => World.BattlepassSystem.BattlepassStory.BattlepassModel;

    /// <summary>
    /// The same UI state that a refusal needs, and in addition the hero's current action mustn't
    /// block the UI.
    /// </summary>
    private bool CanOpenWindow => BattleUi is { IsInteractible: true, State: BattleUiState.Default } && !Hero.Actions.Peek().BlockUi;

    protected override void OnInit()
    {
        // Registered first, so away from home this reason wins over those of the first chapter.
        foreach (var name in OfHome)
            Answer(name, () => !Battle.IsHome ? "ui_hud_key_home" : null);
        Answer(ButtonName.Right, () => Player.Pets.Pets.AllPets.Count == 0 ? "ui_hud_key_pets" : null);
        // Must precede the general answer below: at home in the first chapter L2 then gives the
        // building reason, while Workshop gets the general one.
        Answer(ButtonName.L2, () => Player.IsInFirstChapter ? "ui_hud_key_build" : null);
        Answer(ButtonName.L3, () => Player.IsInFirstChapter ? "ui_hud_key_catch" : null);
        foreach (var name in OfHome.Concat(OfLater))
            Answer(name, () => Player.IsInFirstChapter ? "ui_hud_key_later" : null);
        Answer(ButtonName.Log, () => Story.Levels.GetLevel(Story.Level).IsHidden ? "ui_hud_key_later" : null);

        var (guide, log) = (Manager.GamepadManager.GetButton(ButtonName.FieldGuide), Manager.GamepadManager.GetButton(ButtonName.Log));
        // Follows the answers, so in the first chapter FieldGuide is refused and the guide stays
        // shut. The log likewise stays shut while the story level is hidden.
        Listen(guide, nameof(guide.OnPressUnused), (OnPressGamepadButton)OpenFieldGuide);
        Listen(log, nameof(log.OnPressUnused), (OnPressGamepadButton)OpenLog);
    }

    /// <summary>It can be read anywhere; the stand at home adds to it.</summary>
    private void OpenFieldGuide(ref bool handled)
    {
        // In the own clan's base a press without a keyboard key is left alone.
        var isOfClan = Battle.Location.IsMyClanBase && Manager.GamepadManager.GetButton(ButtonName.FieldGuide).LastKey == Key.None;
        if (handled || isOfClan || !CanOpenWindow)
            return;
        handled = true;
        var home = World.GlobalMap.GetHomeLocation();
        // Without a home or a stand this is null, and the guide opens all the same.
        var stand = home?.Buildings.Values.OfType<PetodexBuildingModel>().FirstOrDefault();
        Manager.DialogsManager.ShowFullscreenDialog(new EncyclopediaDialogContext(CookingDexPanel.Id, stand, home));
    }

    /// <summary>Wherever the quests can be opened.</summary>
    private void OpenLog(ref bool handled)
    {
        if (handled || !CanOpenWindow || !BattleUi.Container.MainUiController.Container.QuestBookHudWidget.IsShown)
            return;
        handled = true;
        Manager.DialogsManager.ShowFullscreenDialog(new BattlepassDialogContext(Story.Description.Id));
    }

    /// <summary>
    /// The function returns the term of the reason, or null to leave the press to the next handler.
    /// </summary>
    private void Answer(ButtonName name, Func<string?> findTerm)
    {
        var button = Manager.GamepadManager.GetButton(name);
        Listen(button, nameof(button.OnPressUnused), (OnPressGamepadButton)OnPress);

        void OnPress(ref bool handled)
        {
            // The reason is looked up last, when the press is still free and the UI can take it.
            if (handled || BattleUi is not { IsInteractible: true, State: BattleUiState.Default } || findTerm() is not { } term)
                return;
            Refuse(term);
            handled = true;
        }
    }
}
