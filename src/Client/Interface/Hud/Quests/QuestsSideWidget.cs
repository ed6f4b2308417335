using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Hosts the panel of the tracked quest, for an interface without a pinned task, and hides it during invasions.</summary>
public sealed class QuestsSideWidget : HudPart
{
    [Authored] private QuestsSidePanelController _panel;

    private bool _enabledFromUi;

    public void Enable(bool enable)
    {
        _enabledFromUi = enable;
        Refresh();
    }

    public void UpdatePanelVisibility(bool value) => _panel.SetAllowed(value);

    protected override void OnInit()
    {
        _panel.Init(Manager);
        Listen(Player.Invasion, nameof(InvasionModel.OnStateChanged), Refresh);
        Refresh();
    }

    protected override void OnDispose() => _panel.Dispose();

    private void Refresh() => UpdatePanelVisibility(_enabledFromUi && !Player.Invasion.CheckProcessing());
}
