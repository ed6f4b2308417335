namespace Murvel.Client.Ui.Layouts;

/// <summary>Switches several layouts together, say while their children are animated.</summary>
public sealed class LayoutControl : Component
{
    [Authored] private List<LayoutGroup> _layouts = [];

    public void SetLayoutEnable(bool state) => _layouts.ForEach(layout => layout.Enabled = state);

    public void ForceRebuild()
    {
        if (_layouts is [var first, ..])
            Stage.Ui.RebuildNow((Rect)first.Transform);
    }
}
