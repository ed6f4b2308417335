using Murvel.Platform.Stages;

namespace Murvel.Platform.Ui;

/// <summary>Pointer and key events of the interface, and its layout.</summary>
public sealed class UiSystem
{
    private readonly Stage _stage;

    internal UiSystem(Stage stage) => _stage = stage;

    internal void Dispatch()
    {
    }

    internal void Layout()
    {
    }
}
