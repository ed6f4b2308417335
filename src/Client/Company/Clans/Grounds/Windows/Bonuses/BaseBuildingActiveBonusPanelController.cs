/*
 * Gives the panels of a module's active bonus one life cycle. Init hands over the manager, Show
 * stores what is looked at and starts a routine, and Hide stops that routine and switches the
 * object off. Subclasses name the PanelType by which they are picked and redraw themselves in
 * Refresh, which runs on fuel and amount events and once a second.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Routines;

namespace Murvel.Client.Company;

public enum BuildingActiveBonusPanelType
{
    None,
    Default,
    Gold,
    MineStorage,
    Dynamite,
}

/// <summary>What a member sees of what can be done at a module. Fuel burns and gold grows, so it is looked at every second.</summary>
public abstract class BaseBuildingActiveBonusPanelController : ControllerBase
{
    private Routine? _refreshing;

    public abstract BuildingActiveBonusPanelType PanelType { get; }

    protected GameManager Manager { get; private set; } = null!;

    /// <summary>
    /// Set by Show, which needs a module with an active bonus; Refresh and Rules can't be used
    /// before that.
    /// </summary>
    protected BuildingActiveBonusModel Model { get; private set; } = null!;

    protected LocationModel Location { get; private set; } = null!;

    protected ClanBuildingModel Building { get; private set; } = null!;

    protected BuildingActiveBonusDescription Rules => Model.Description;

    protected double Now => Manager.TsNow.Now;

    public void Init(GameManager manager)
    {
        Manager = manager;
        OnInit();
        Owner.SetActive(false);
    }

    /// <param name="canUse">The player may put something in.</param>
    public void Show(LocationModel location, ClanBuildingModel building, BuildingModuleModel module, bool canUse)
    {
        (Location, Building, Model) = (location, building, module.ActiveBonus!);
        Owner.SetActive(true);
        // This comes before Refresh is hooked up: a fuel cell shown here compares the new fuel
        // with the last drawn amount, and a Refresh that heard the event first would already have
        // overwritten it.
        OnShow(module, canUse);
        ListenWhileShown(Model, nameof(Model.OnFuelChanged), Refresh);
        ListenWhileShown(Model, nameof(Model.OnAmountChanged), Refresh);
        _refreshing = Run(RefreshEverySecond());
    }

    public void Hide()
    {
        // Null until the first Show, so Hide may also come before it.
        _refreshing?.Stop();
        OnHide();
        Owner.SetActive(false);
    }

    protected virtual void OnInit()
    {
    }

    protected virtual void OnShow(BuildingModuleModel module, bool canUse)
    {
    }

    protected virtual void OnHide()
    {
    }

    protected abstract void Refresh();

    private IEnumerator RefreshEverySecond()
    {
        while (true)
        {
            // Drawn before the wait, so a panel doesn't stay blank for its first second.
            Refresh();
            yield return Wait.Seconds(1);
        }
    }
}
