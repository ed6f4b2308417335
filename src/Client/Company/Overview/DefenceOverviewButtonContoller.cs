/*
 * Opens the defence overview from the HUD or shows why it can't be opened. The button is wanted
 * only on the player's own clan base, and its colour tells whether the builder allows the mode.
 * Modules added to or removed from buildings refresh that colour.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>On the clan's own grounds: shows all posts from above, once the clan has a hall with a safe to defend.</summary>
public sealed class DefenceOverviewButtonContoller : HudButtonController
{
    [Authored] private Image _image;
    [Authored] private Color _activeColor = Color.White;
    [Authored] private Color _inactiveColor = Color.White.WithAlpha(0.5f);
    [Authored] private UiAnimator _notifyAnimator;

    /// <summary>
    /// Asked of the builder each time, so a click goes by the present state and not by the colour
    /// last drawn.
    /// </summary>
    private bool IsAvailable => Battle.Location.Builder.CheckDefenceModeAvailable();

    public void ShowNotify() => _notifyAnimator.SetTrigger("notify");

    protected override void Subscribe()
    {
        var buildings = Battle.Location.Buildings;
        Listen(buildings, nameof(buildings.ModuleAdded), (ClanBuildingModel _, string _, bool _) => UpdateState());
        Listen(buildings, nameof(buildings.ModuleRemoved), (ClanBuildingModel _, string _) => UpdateState());
    }

    protected override void UpdateState()
    {
        SetWanted(Battle.Location.IsMyClanBase);
        // Elsewhere the button isn't wanted, so the builder isn't asked and the colour stays.
        if (Battle.Location.IsMyClanBase)
            _image.Color = IsAvailable ? _activeColor : _inactiveColor;
    }

    protected override void OnButtonClick()
    {
        // While the hero is busy the click is dropped without a notice.
        if (IsHeroBusy)
            return;

        if (IsAvailable)
        {
            BattleUi.SetState(BattleUiState.DefenceOverview);
            return;
        }

        ShowNotify();
        Refuse("ui_clan_defence_unavailable");
    }
}
