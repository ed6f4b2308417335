using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Characters;

/// <summary>What a panel shows of a stat, and its explanation.</summary>
public abstract class StatPanelView
{
    /// <summary>What the amount is a part of; null for a stat that is one number.</summary>
    public virtual int? SecondAmount => null;

    /// <summary>0 means that there is no such thing.</summary>
    public virtual bool DashIfNull => false;

    public abstract int GetAmount();

    public abstract ITooltipModel? BuildTooltip();
}
