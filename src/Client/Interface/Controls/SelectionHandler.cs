using Murvel.Client.Core;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells when its control becomes the selected one.</summary>
public sealed class SelectionHandler : ControllerBase, ISelectHandler
{
    public event Action? OnSelected;

    public void OnSelect() => OnSelected?.Invoke();
}
