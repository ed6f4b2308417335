using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Makes its button do what the back key does to the window that it lies in.</summary>
public sealed class DialogCloseButton : ControllerBase
{
    [Authored] private Button _button;

    protected override void OnCreate() => Listen(_button, nameof(Button.Clicked), () => Owner.Up<DialogController>()?.NativeReturn());
}
