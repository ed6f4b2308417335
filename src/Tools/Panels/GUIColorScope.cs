using Murvel.Platform.Rendering;

namespace Murvel.Tools.Panels;

/// <summary>Colours the texts that a panel draws until it is disposed.</summary>
public readonly struct GUIColorScope : IDisposable
{
    private readonly PanelGui _gui;
    private readonly Color _oldValue;

    public GUIColorScope(PanelGui gui, Color color)
    {
        (_gui, _oldValue) = (gui, gui.Color);
        gui.Color = color;
    }

    public void Dispose() => _gui.Color = _oldValue;
}
