using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

public delegate void DurabilityInventoryStackHandler(DurabilityInventoryStack stack, int oldDurability, int newDurability);

/// <summary>One item that wears down. Its durability is saved as a share, so that it follows changes of the maximum.</summary>
public sealed class DurabilityInventoryStack : InventoryStack<DurabilityInventoryStackDescription>
{
    public const double MaxCorruption = 0.75;
    public const string MaxDurabilityStatName = "max_durability";

    private const int Million = 1_000_000;

    private readonly DurabilityInventoryStackData _data;

    public DurabilityInventoryStack(DurabilityInventoryStackDescription description, DurabilityInventoryStackData? data, World world)
        : base(description, data, world)
    {
        _data = (DurabilityInventoryStackData)GetData();
        if (data is null)
            _data.Durability = 1;
        if (!description.CanNotBeDropped && InstanceId == 0)
            SetInstanceId(world.CreateNewStackInstanceId());
        OnStatChanged(MaxDurabilityStatName);
    }

    public event DurabilityInventoryStackHandler? DurabilityChanged;

    /// <summary>Tells this physical item from others of its type; clones keep it. 0 for items that can't be dropped.</summary>
    public int InstanceId => _data.InstanceId;

    public InventoryStackRatingDescription? Rating { get; private set; }

    /// <summary>The maximum without corruption.</summary>
    public int DefaultMaxDurability { get; private set; }

    /// <summary>The share of the maximum that is lost for good.</summary>
    public double Corruption
    {
        get => _data.Corruption;
        set => _data.Corruption = value;
    }

    public int MaxDurability => (int)Math.Round((1 - Corruption) * DefaultMaxDurability);

    public double NormalizedDurability => _data.Durability;

    /// <summary>In points; 0 only when nothing at all is left. Setting it raises no event.</summary>
    public int Durability
    {
        get
        {
            int max = MaxDurability;
            return NormalizedDurability > 0 && max > 0 ? (int)Math.Clamp(Math.Round(NormalizedDurability * max), 1, max) : 0;
        }
        set => _data.Durability = Math.Clamp((double)value / Math.Max(1, MaxDurability), 0, 1);
    }

    /// <summary>Millionths of a point of wear that are not applied yet. Not saved.</summary>
    public int MicroDurability { get; private set; }

    public bool IsBroken => Durability < 1;

    /// <summary>Whether whoever breaks the item is to remove it, or to leave it for repair.</summary>
    public bool ShouldBeRemoved => Rating is not { SaveBroken: true };

    public void SetInstanceId(int instanceId) => _data.InstanceId = instanceId;

    /// <returns>The part of the difference that was not applied.</returns>
    public int ChangeDurability(int diff)
    {
        int oldDurability = Durability;
        Durability = (int)Math.Clamp((long)oldDurability + diff, 0, int.MaxValue);
        int newDurability = Durability;
        if (newDurability != oldDurability)
            CallDurabilityChanged(oldDurability);
        return diff - (newDurability - oldDurability);
    }

    /// <summary>Changes the durability by a multiple of the difference; fractions of a point add up over the calls.</summary>
    public int ChangeDurability(int diff, double mod)
    {
        long millionths = (long)(diff * mod * Million);
        long fraction = millionths % Million + MicroDurability;
        MicroDurability = (int)(fraction % Million);
        return ChangeDurability((int)(millionths / Million + fraction / Million));
    }

    public void Corrupt(double value)
    {
        int oldDurability = Durability;
        Corruption = Math.Clamp(Corruption + value, 0, MaxCorruption);
        CallDurabilityChanged(oldDurability);
    }

    public double CalculateScore() => Description.CalculateScore(_data.Flucts);

    public void UpdateRatings() => Rating = References.InventoryStackRatings.GetRating(CalculateScore());

    public override void Merge(IInventoryStack stack)
    {
    }

    public override bool LooksEqual(IInventoryStack? other) =>
        (other as DurabilityInventoryStack)?.Durability == Durability && base.LooksEqual(other);

    public override IInventoryStack Clone()
    {
        var clone = new DurabilityInventoryStack(Description, null, World);
        clone.CopyData(this);
        clone.SetInstanceId(InstanceId);
        clone.DefaultMaxDurability = DefaultMaxDurability;
        clone.Corruption = Corruption;
        clone.Durability = Durability;
        clone.Rating = Rating;
        return clone;
    }

    protected override void OnStatChanged(string statId)
    {
        if (statId is InventoryStackStatsDescription.ItemLevelStat or MaxDurabilityStatName)
            DefaultMaxDurability = (int)GetStat(MaxDurabilityStatName);
        UpdateRatings();
    }

    private void CallDurabilityChanged(int oldDurability)
    {
        DurabilityChanged?.Invoke(this, oldDurability, Durability);
        CallChanged();
    }
}
