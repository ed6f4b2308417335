namespace Murvel.Tools.Panels;

/// <summary>Keeps the controls that a panel draws until it is disposed from being used.</summary>
public readonly struct GUIReadonlyScope : IDisposable
{
    private readonly PanelGui _gui;
    private readonly bool _oldValue;

    public GUIReadonlyScope(PanelGui gui, bool readOnly)
    {
        (_gui, _oldValue) = (gui, gui.Enabled);
        gui.Enabled = _oldValue && !readOnly;
    }

    public void Dispose() => _gui.Enabled = _oldValue;
}
