/*
 * Narrows the clan building window to one module, taken from the context. The base class handles
 * the tabs and panels; this class supplies the module, its collection and the title, and leads
 * back to the building's window. When the collection is complete it upgrades the module through
 * the builder console and closes.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>A module of a clan's building: what it does for whom, its fuel, and its next tier.</summary>
[TypeKey<DialogController>(BuildingModuleDialogPanel.Id)]
public sealed class BuildingModuleDialogPanel : ClanBuildingDialogBase<BuildingModuleDialogPanelContext>
{
    public const string Id = "furniture_module";

    [Authored] private Button _backButton;

    protected override BuildingModuleModel? Module => Context.BuildingModule;

    protected override BuildingCollection? Collection => Module?.Collection;

    protected override ClanBuildingPanelType InfoPanelType => ClanBuildingPanelType.ModuleInfo;

    protected override DialogContext MakeDefaultContext() => new BuildingModuleDialogPanelContext(null, null, null, isTooFar: false);

    protected override void OnInit()
    {
        base.OnInit();
        Listen(_backButton, nameof(Button.Clicked), () => _manager.DialogsManager.ShowFullscreenDialog(
            new ClanBuildingDialogPanelContext(Context.Location, Context.Building, Context.IsTooFar)));
    }

    protected override void OnShow()
    {
        // Without a module or building the base's OnShow is skipped as well, so no panel opens.
        if (Module is not { } module || Context.Building is not { } building)
            return;

        ShowTitle(module.Description.Name.ToLocalized(), module.Description.Tier);
        ListenWhileShown(building, nameof(building.ModuleRemoved), (ClanBuildingModel _, string _) =>
        {
            // The event comes for any module of the building, so the window closes only if its own
            // is no longer among them.
            if (!building.Modules.Values.Contains(module))
                Hide();
        });
        base.OnShow();
    }

    protected override void OnCollectionCompleted()
    {
        if (Module is { } module && Context.Building is { } building)
            Console.UpgradeModule(building, module);
        // Hiding here is possible because the base class took hold of the collection beforehand,
        // and empties it after this method returns.
        Hide();
    }
}
