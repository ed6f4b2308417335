using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The row of a shed: its food and its stock, or the way to its site.</summary>
public sealed class WorkshopShedController : WorkbenchesDialogItem
{
    [Authored] private Button _openButton;

    protected override bool ShowsLevel => true;

    protected override BuildingDescription? Buildable => BuilderShortcut.FindBuildableShed(World, WorkbenchType);

    protected override void OnInit()
    {
        base.OnInit();
        OnClick(_openButton, () => Manager.DialogsManager.ShowFullscreenDialog(new CollectionDialogContext(Site, Location)));
    }

    protected override void Refresh()
    {
        base.Refresh();
        _openButton.Owner.SetActive(Site is CollectionBuildingModel);
    }
}
