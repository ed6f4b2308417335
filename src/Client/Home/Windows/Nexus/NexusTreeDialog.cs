using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>What the nexus's window is opened for.</summary>
public sealed class NexusTreeDialogContext(BuildingModel? building, LocationModel? location)
    : BuildingDialogContext(NexusTreeDialog.Id, building, location);

/// <summary>The collection of the nexus, below all its levels and what they bring.</summary>
[TypeKey<DialogController>(NexusTreeDialog.Id)]
public sealed class NexusTreeDialog : CollectionDialog
{
    public new const string Id = "nexus";

    [Authored] private NexusPanelController _nexusPanel;

    protected override void OnInit()
    {
        base.OnInit();
        _nexusPanel.Init(_manager);
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (Building is { } nexus)
            _nexusPanel.Show(nexus);
        EnableInfoPanel(true);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _nexusPanel.Hide();
    }
}
