using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Shows the badge of a panel's button.</summary>
public sealed class RightPanelNotifyController : NotifyIconController
{
    private RightPanelNotifyModel? _model;

    // By hand: it hides itself while there is nothing to tell, and has to hear when there is.
    public void Setup(RightPanelNotifyModel? model)
    {
        _model?.OnChange -= Refresh;
        _model = model;
        _model?.OnChange += Refresh;
        Refresh();
    }

    private void Refresh()
    {
        SetState(_model is not { IsActive: true } ? NotifyIconState.None : _model.IsBad ? NotifyIconState.Red : NotifyIconState.Green);
        SetText(_model is { Count: > 0 } ? _model.Count.ToStringLookup() : "!");
    }
}
