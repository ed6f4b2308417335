/*
 * Runs the button that uses a module's active bonus. Show hides it for modules without a bonus or
 * players who may not use it, and otherwise keeps its state fresh through fuel events and a
 * routine that ticks each second. OnClick checks the conditions again, applies the bonus to the
 * model, and then tells the analytics and the player.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Support;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Does what can be done at a module: takes the gold, eats, starts the boost.</summary>
public sealed class BuildingActiveBonusTakeButtonController : ControllerBase
{
    [Authored] private Button _takeBuffButton;
    [Authored] private Text _takeBuffLocalize;

    private GameManager _manager = null!;
    private ClanBuildingModel _building = null!;
    /// <summary>
    /// Null until Show gets a module. Model reads through it, so it may be used only once canTake
    /// has been found true.
    /// </summary>
    private BuildingModuleModel? _module;
    private Routine? _refreshing;

    private BuildingActiveBonusModel Model => _module!.ActiveBonus!;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_takeBuffButton, nameof(Button.Clicked), OnClick);
    }

    /// <param name="module">The button is hidden without one that has something to offer.</param>
    public void Show(ClanBuildingModel building, BuildingModuleModel? module, bool canUse)
    {
        // Stops what an earlier Show started before the module is swapped, so that no old listener
        // or routine works on the new one.
        Hide();
        (_building, _module) = (building, module);
        var canTake = canUse && module?.ActiveBonus is not null;
        Owner.SetActive(canTake);
        if (!canTake)
            return;

        _takeBuffLocalize.SetTerm(Model.Description.TakeButtonText);
        ListenWhileShown(Model, nameof(Model.OnFuelChanged), UpdateState);
        _refreshing = Run(RefreshEverySecond());
    }

    public void Hide()
    {
        EndListeningWhileShown();
        _refreshing?.Stop();
    }

    private IEnumerator RefreshEverySecond()
    {
        while (true)
        {
            UpdateState();
            yield return Wait.Seconds(1);
        }
    }

    private void UpdateState()
    {
        // Two levels of hiding: Show switches the whole controller, while this switches only the
        // button inside it, as the bonus comes and goes.
        _takeBuffButton.Owner.SetActive(Model.CanTakeBonus());
        // Missing power is named first, so a bonus that is also inactive still shows the power
        // message.
        _takeBuffButton.SetBlocked(
            !_building.HasEnoughElectricity ? "ui_clan_no_power".ToLocalized()
            : Model.IsActive() ? null
            : "ui_use_blocked_not_now".ToLocalized());
    }

    private void OnClick()
    {
        // The button's state can be up to a second old, so power and activity are checked again
        // here; a refused click only redraws the button.
        if (!Model.IsActive() || !_building.HasEnoughElectricity)
        {
            UpdateState();
            return;
        }

        // Afterwards nothing is left to tell of.
        var amount = Model.GetFactApplyAmountStr();
        Model.ApplyBonus(_building, _module!);
        // UsesCount is read after ApplyBonus, so what is sent is the count as the model holds it
        // after this use.
        _manager.AnalyticsManager.SendBonusActivation(_module!.Description.Id, _module.Description.Tier, Model.UsesCount);
        UpdateState();
        UiNotifyHudController.ShowAt(_manager, Model.Description.TakeNotifyText.ToLocalized(amount), this.NoticePlace(), delay: 0.6f);
        _manager.SoundManager.PlaySound(Model.Description.TakeSoundId);
    }
}
