using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Company;

public enum ClanBuildingPanelType
{
    Unknown,
    Modules,
    ModuleInfo,
    DefenceSlots,
    DefenceUnavailable,
    Collection,
}

/// <summary>What one tab of a clan building's window shows.</summary>
public abstract class ClanBuildingPanelController : ControllerBase
{
    public abstract ClanBuildingPanelType PanelType { get; }

    protected GameManager Manager { get; private set; } = null!;

    protected LocationModel Location { get; private set; } = null!;

    protected ClanBuildingModel Building { get; private set; } = null!;

    /// <summary>None where the building itself is shown.</summary>
    protected BuildingModuleModel? Module { get; private set; }

    protected bool IsTooFar { get; private set; }

    protected World World => Manager.RunningWorld;

    /// <summary>The player stands where the building is, and so can do something about it.</summary>
    protected bool CanUse => !IsTooFar && World.GlobalMapMovement.IsNear(Location.GlobalMapLocationId);

    public void Init(GameManager manager)
    {
        Manager = manager;
        OnInit();
        Owner.SetActive(false);
    }

    public void Show(LocationModel location, ClanBuildingModel building, BuildingModuleModel? module, bool isTooFar)
    {
        (Location, Building, Module, IsTooFar) = (location, building, module, isTooFar);
        Owner.SetActive(true);
        OnShow();
    }

    public void Hide()
    {
        OnHide();
        Owner.SetActive(false);
    }

    protected virtual void OnInit()
    {
    }

    protected virtual void OnShow()
    {
    }

    protected virtual void OnHide()
    {
    }
}

/// <summary>Says what the clan needs before anybody can take a post.</summary>
public sealed class ClanBuildingDefenceUnavailablePanelController : ClanBuildingPanelController
{
    public override ClanBuildingPanelType PanelType => ClanBuildingPanelType.DefenceUnavailable;
}
