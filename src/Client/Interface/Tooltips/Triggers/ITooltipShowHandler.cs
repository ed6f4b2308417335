namespace Murvel.Client.Interface;

/// <summary>A component beside a <see cref="TooltipTarget"/> that hears when its tooltip opens.</summary>
public interface ITooltipShowHandler
{
    void OnTooltipShown();
}

/// <summary>The same for when it closes.</summary>
public interface ITooltipHideHandler
{
    void OnTooltipHidden();
}
