/*
 * Confirming closes the whole application through the manager, and the native return does nothing
 * here.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

[TypeKey<DialogController>("notify_and_quit")]
public sealed class NotifyAndQuitDialog : NoticeDialog
{
    protected override void OnConfirmButtonClick() => _manager.CloseApp();

    protected override void OnNativeReturn()
    {
    }
}
