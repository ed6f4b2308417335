namespace Murvel.Client.Interface;

public sealed class NotifyAndQuitDialog : NoticeDialog
{
    public override string DialogId => "notify_and_quit";

    protected override void OnConfirmButtonClick() => _manager.CloseApp();

    protected override void OnNativeReturn()
    {
    }
}
