/*
 * Switches the listed layout groups on or off together and can have the interface lay itself out
 * at once.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Switches several layouts together, say while their children are animated.</summary>
public sealed class LayoutControl : Component
{
    [Authored] private List<LayoutGroup> _layouts = [];

    public void SetLayoutEnable(bool state) => _layouts.ForEach(layout => layout.Enabled = state);

    public void ForceRebuild()
    {
        // Only the first layout's rect is rebuilt, so the order of the list matters; an empty list
        // does nothing.
        if (_layouts is [var first, ..])
            Stage.Ui.RebuildNow((Rect)first.Transform);
    }
}
