using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>An icon of the status bar.</summary>
/// <param name="Counter">How many of the condition there are.</param>
public readonly record struct StatusIcon(StatusBarItemViewDescription View, int Counter = 0, bool IsFading = false);

/// <summary>One kind of condition that the player can be in: it says which icons and which rows of the tooltip it has now.</summary>
public abstract class StatusBarItem(World world)
{
    protected World World => world;

    protected CharacterModel Hero => world.Player.Character;

    /// <summary>The look of the condition; none while it doesn't hold.</summary>
    protected abstract StatusBarItemViewDescription? Current { get; }

    /// <summary>Has the bar told whenever the condition may have changed.</summary>
    public abstract void Subscribe(Subscriptions events, Action changed);

    public virtual void AddIcons(List<StatusIcon> icons)
    {
        if (Current is { } view)
            icons.Add(new StatusIcon(view));
    }

    public virtual void GetTooltipItems(List<StatusBarTooltipItemModel> items)
    {
        if (Current is not { } view)
            return;
        var (text, seconds) = Explain(view);
        items.Add(new StatusBarTooltipItemModel
        {
            Header = view.Name.ToLocalized(),
            ViewDescription = view,
            Description = text,
            RemainingTime = double.IsFinite(seconds) ? (int)Math.Min(seconds, int.MaxValue) : int.MinValue,
            Order = view.Order,
        });
    }

    /// <summary>The description with a value in it, as the view wants that shown.</summary>
    protected static string Describe(StatusBarItemViewDescription view, float value, bool whole = false)
    {
        var shown = (view.IsInverse ? 1 - value : value) * (view.IsPercent ? 100 : 1);
        // Rounded, or a tenth of 100 would read 10.000002.
        shown = MathF.Round(shown, 2);
        return DescribeAsIs(view, whole ? MathF.Truncate(shown) : shown);
    }

    /// <summary>A value whose view has no format for it stands alone.</summary>
    protected static string DescribeAsIs(StatusBarItemViewDescription view, object value) =>
        view.Description.ToLocalized((view.ValueFormat.Length > 0 ? view.ValueFormat.ToLocalized() : "{0}").SafeFormat(value));

    protected virtual (string Text, double Seconds) Explain(StatusBarItemViewDescription view) => (view.Description.ToLocalized(), 0);

    protected StatusBarItemViewDescription? ViewIf(bool holds, string id) => holds ? world.References.StatusBarItemViews[id] : null;
}
