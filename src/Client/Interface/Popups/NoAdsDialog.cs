namespace Murvel.Client.Interface;

/// <summary>There is no advert or offer to show.</summary>
public sealed class NoAdsDialog : NoticeDialog
{
    public override string DialogId => "no_ads";
}
