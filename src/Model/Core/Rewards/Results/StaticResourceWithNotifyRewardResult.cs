namespace Murvel.Model.Core;

/// <summary>An amount of a resource was granted that a window may explain. The texts are localization terms.</summary>
public sealed class StaticResourceWithNotifyRewardResult(
    string type, string resourceId, double amount, string dialogHeader, string dialogText, bool showNotify)
    : StaticResourceRewardResult(type, resourceId, amount)
{
    public string DialogHeader { get; } = dialogHeader;

    public string DialogText { get; } = dialogText;

    public bool ShowNotify { get; } = showNotify;
}
