using Murvel.Model.Shop;

namespace Murvel.Client.Interface;

/// <summary>What the kinds of name have in common: a record with their price and the number of free changes.</summary>
public abstract class RenameStrategy(RenameDescription description, string analyticsSource, string analyticsSubSource) : IRenameStrategy
{
    public event Action? OnNameChanged;

    public abstract string CurrentName { get; }

    public virtual bool ShowFreeRenameText => true;

    public virtual int EstimatedFreeCount => Math.Max(0, description.FreeCount - RenameCount);

    public virtual int CharacterLimit => 20;

    public CoinDefinitionDescription? Cost => description.Cost;

    public string AnalyticsSource => analyticsSource;

    public string AnalyticsSubSource => analyticsSubSource;

    public virtual string? RenameLabelOverride => null;

    public virtual string? RenameConfirmFreeDescriptionOverride => null;

    public virtual string? RenameConfirmPaidDescriptionOverride => null;

    /// <summary>Changes so far.</summary>
    protected abstract int RenameCount { get; }

    public virtual bool IsPaidRename() => Cost is not null && description.FreeCount >= 0;

    public virtual bool IsFreeRenameLimitReached() => RenameCount >= description.FreeCount;

    public void ChangeName(string newName)
    {
        if (!IsChange(newName))
            return;
        Apply(newName);
        OnNameChanged?.Invoke();
    }

    /// <summary>An empty name, or the present one, changes nothing and isn't counted.</summary>
    protected virtual bool IsChange(string name) => name.Length > 0 && name != CurrentName;

    protected abstract void Apply(string name);
}
