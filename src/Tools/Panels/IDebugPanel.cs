namespace Murvel.Tools.Panels;

/// <summary>A panel for developers, over the running game.</summary>
public interface IDebugPanel
{
    string Name { get; }

    /// <summary>Called again and again while the panel is open.</summary>
    void Draw(PanelGui gui);

    void Close()
    {
    }
}
