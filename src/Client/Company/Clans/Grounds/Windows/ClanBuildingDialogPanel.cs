/*
 * Supplies the window of one clan building with the choices its base class leaves open: which
 * collection it shows, which tab it starts on and which toggle stands for which panel type. OnInit
 * binds the defence toggle, and OnShow sets title and tabs from the context before the base class
 * goes on. A null building is allowed throughout and gives an empty title at tier 0.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>A clan's building: its modules, its posts, and what the clan has to bring for its next tier.</summary>
[TypeKey<DialogController>(ClanBuildingDialogPanel.Id)]
public sealed class ClanBuildingDialogPanel : ClanBuildingDialogBase<ClanBuildingDialogPanelContext>
{
    public const string Id = "clan_building";

    [Authored] private Toggle _defenceToggle;

    protected override BuildingCollection? Collection => Context.Building?.Collection;

    protected override ClanBuildingPanelType InfoPanelType => ClanBuildingPanelType.Modules;

    /// <summary>
    /// A site at tier 0 that has a collection starts on Collection; a tier 2 building starts on
    /// Modules, even with a collection.
    /// </summary>
    protected override ClanBuildingPanelType DefaultPanelType =>
        Context.Building is { Description.Tier: 0, Collection: not null } ? ClanBuildingPanelType.Collection : InfoPanelType;

    /// <summary>
    /// Without a location the comparison is null == true, which is false, so the answer is
    /// DefenceUnavailable.
    /// </summary>
    private ClanBuildingPanelType DefencePanelType => Location?.Builder.CheckDefenceModeAvailable() == true
        ? ClanBuildingPanelType.DefenceSlots
        : ClanBuildingPanelType.DefenceUnavailable;

    protected override DialogContext MakeDefaultContext() => new ClanBuildingDialogPanelContext(null, null, isTooFar: false);

    protected override void OnInit()
    {
        base.OnInit();
        Bind(_defenceToggle, () => DefencePanelType);
    }

    protected override void OnShow()
    {
        var building = Context.Building;
        ShowTitle(building?.Description.GetName() ?? "", building?.Description.Tier ?? 0, building is null ? "ui_clan_not_built" : "ui_clan_is_building");
        ShowInfoTab(building is { Description.Tier: > 0 });
        _defenceToggle.Owner.SetActive(building is { DefenceSlots.Count: > 0 });
        base.OnShow();
    }

    /// <summary>
    /// Both defence types share one toggle, so whichever of them DefencePanelType yields, the same
    /// tab answers for it.
    /// </summary>
    protected override Toggle GetToggle(ClanBuildingPanelType panelType) =>
        panelType is ClanBuildingPanelType.DefenceSlots or ClanBuildingPanelType.DefenceUnavailable ? _defenceToggle : base.GetToggle(panelType);

    protected override void OnCollectionCompleted()
    {
        // At the last tier there is no NextTier, so nothing is ordered and the window just closes.
        if (Context.Building is { Description.NextTier: not null } building)
            Console.UpgradeBuilding(building, allowPayFromInbox: false, skipConstructionTime: false);
        Hide();
    }
}
