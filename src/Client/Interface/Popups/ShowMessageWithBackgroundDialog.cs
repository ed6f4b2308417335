namespace Murvel.Client.Interface;

/// <summary>The same message over a picture that fills the screen.</summary>
public sealed class ShowMessageWithBackgroundDialog : ShowMessageNotifyDialog
{
    public override string DialogId => "show_message_with_background";
}
