using Murvel.Platform.Rendering;

namespace Murvel.Tools.Panels;

/// <summary>Tints the buttons that a panel draws until it is disposed.</summary>
public readonly struct GUIBgColorScope : IDisposable
{
    private readonly PanelGui _gui;
    private readonly Color _oldValue;

    public GUIBgColorScope(PanelGui gui, Color color)
    {
        (_gui, _oldValue) = (gui, gui.BackgroundColor);
        gui.BackgroundColor = color;
    }

    public void Dispose() => _gui.BackgroundColor = _oldValue;
}
