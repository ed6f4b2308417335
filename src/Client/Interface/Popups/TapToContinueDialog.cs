namespace Murvel.Client.Interface;

/// <summary>Waits for the player while the tutorial explains something.</summary>
public sealed class TapToContinueDialog : NoticeDialog
{
    public override string DialogId => "tap_to_continue";
}
