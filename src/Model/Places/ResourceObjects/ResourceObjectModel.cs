using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Something to gather in a location. It keeps what is left of it; the gathering action hands out what a hit frees.</summary>
public sealed class ResourceObjectModel : LocationObjectModel
{
    private readonly ResourceObjectData _data;
    private readonly LocationModel _location;
    private readonly World _world;
    private readonly ResourceObjectDamageGathering? _damageGathering;
    private List<string>? _stackIds;

    /// <summary>While its loot is replaced, being empty doesn't end it.</summary>
    private bool _isRefilling;

    public ResourceObjectModel(
        ResourceObjectDescription description, string instanceId, ResourceObjectData data, LocationModel location, World world)
        : base(instanceId, data)
    {
        Description = description;
        _data = data;
        _location = location;
        _world = world;
        if (description.Prefabs.Count > 0)
            data.PrefabIndex %= description.Prefabs.Count;
        if (data.Inventories is { Count: > 0 })
            OpenLoot(data.Inventories).SetTakeOnly(true);
        if (description.InteractBehaviour is { CollectByDamage: true })
        {
            _damageGathering = new(description.Stacks, description.Experience, description.ExperiencePerResource);
            _damageGathering.SetCurrentAmount(Amount, description.InitialAmount);
        }
    }

    /// <summary>With the old and the new amount. An object that is used up has left its location by then.</summary>
    public event Action<int, int>? OnAmountChanged;

    /// <summary>The live pool has put it to use again, elsewhere.</summary>
    public event Action? OnApplyNewSettings;

    public ResourceObjectDescription Description { get; }

    /// <summary>Its hit points.</summary>
    public int Amount => Description.GetDurability(_data.DurabilityInv);

    /// <summary>When it was created, if it expires.</summary>
    public double Ts => _data.Ts;

    public Vector3 Position => _data.Position.GetVector3();
    public Vector3 Rotation => _data.Rotation.GetVector3();
    public Vector3 Scale => _data.Scale.GetVector3();
    public SnapMode SnapMode => (SnapMode)_data.SnapMode;
    public int PrefabIndex => _data.PrefabIndex;

    /// <summary>What a container holds; nothing can be put in.</summary>
    public IInventories? Loot { get; private set; }

    public void Init(ResourceObjectSettings settings)
    {
        _data.PrefabIndex = settings.PrefabIndex;
        if (Description.ExpireTime > 0)
            _data.Ts = settings.TsNow;
        Place(settings);
        var stacks = new List<IInventoryStack>();
        if (Description.InteractBehaviour is { TakeLootInventory: true })
            stacks.AddRange(Description.Stacks.SelectMany(entry => entry.Stack.CreateStacks(_world, entry.Count)));
        stacks.ForEach(stack => stack.IsLoot = true);
        stacks.AddRange(settings.LootInventory ?? []);
        FillLoot(stacks);
    }

    /// <summary>Makes a pooled object new again, but for its loot, which is cleared.</summary>
    public void ReapplyOverridesFromSettings(ResourceObjectSettings settings)
    {
        Place(settings);
        _data.DurabilityInv = 0;
        _damageGathering?.SetDefaults();
        FillLoot([]);
        LocationObjectLivePlacer?.ResetBudget();
        OnApplyNewSettings?.Invoke();
    }

    public LocationObjectItemData CreateLocationObjectItemData() => new() { DescriptionId = Description.Id, Item = _data };

    /// <summary>One hit.</summary>
    public void ApplyGathering(int damage)
    {
        LocationObjectLivePlacer?.ConsumePlacerBudget();
        SetDurability(Math.Max(0, Amount - damage));
        _damageGathering?.ApplyGathering(Amount, Description.InitialAmount);
    }

    public void SetDurability(int durability)
    {
        int oldAmount = Amount;
        _data.DurabilityInv = Description.GetDurabilityInv(durability);
        int newAmount = Amount;
        if (Description.CursedNexus)
            _location.CursedNexus.AmountChanged(oldAmount, newAmount, Description.InitialAmount, Position);
        if (newAmount < 1)
            EndResourceObjectLife();
        CallAmountChanged(oldAmount, newAmount);
    }

    public void EndResourceObjectLife() => _location.RemoveLocationObject(this);

    public void CallAmountChanged(int oldAmount, int newAmount) => OnAmountChanged?.Invoke(oldAmount, newAmount);

    /// <summary>The units of one of its stacks that damage has freed since the last call.</summary>
    public int GetAndAcquireAvailableAmount(int stackIndex) => _damageGathering?.Consume(stackIndex) ?? 0;

    public int GetAndAcquireAvailableExperience() => _damageGathering?.ConsumeExperience() ?? 0;

    public IReadOnlyList<string> GetCachedStackResult() => _stackIds ??= Description.Stacks.ConvertAll(entry => entry.Stack.Id);

    public bool CheckInventoryRequirement(CharacterModel character) =>
        Description.InteractCheckStacks is not { } stacks || character.IsEnoughFreeSpace(stacks);

    /// <summary>A broken tool counts, so that the caller can tell the player what is wrong.</summary>
    public bool CheckTool(CharacterModel character) => Description.ToolTag == "" || FindTagTool(character, out _, out _);

    /// <summary>Whether the next hit would do anything.</summary>
    public bool CheckWholeTool(CharacterModel character) =>
        Description.ToolTag == "" || (FindTagTool(character, out _, out var stack) && !stack.IsBroken);

    /// <summary>The first whole tool that is worn or carried; failing that, the first broken one.</summary>
    public bool FindTagTool(
        CharacterModel character,
        [NotNullWhen(true)] out ToolDescription? toolDescription,
        [NotNullWhen(true)] out DurabilityInventoryStack? toolStack)
    {
        toolStack = FindTool(character.Inventories, FindTool(character.Equip, null));
        toolDescription = toolStack?.GetDescription().ToolDescription;
        return toolStack is not null && toolDescription is not null;
    }

    public Tool? GetTool(CharacterModel character) =>
        Description.ToolTag == "" ? new Tool(character.AvatarDescription.DefaultTool, _world)
        : FindTagTool(character, out var tool, out var stack) ? new Tool(tool, stack, _world)
        : null;

    /// <summary>The item to name when the player lacks a tool.</summary>
    public InventoryStackDescription? FindToolDescription() =>
        _world.References.InventoryStacks.Values.FirstOrDefault(item => item.ToolTags.Contains(Description.ToolTag));

    private DurabilityInventoryStack? FindTool(IInventories inventories, DurabilityInventoryStack? best)
    {
        foreach (var cell in inventories.Cells)
        {
            if (cell.Stack is DurabilityInventoryStack tool
                && tool.GetDescription().ToolTags.Contains(Description.ToolTag)
                && (best is null || (best.IsBroken && !tool.IsBroken)))
                best = tool;
        }

        return best;
    }

    private void Place(ResourceObjectSettings settings)
    {
        _data.SnapMode = (int)settings.SnapMode;
        _data.Position = settings.Position.GetVector3Data();
        _data.Rotation = settings.RotationEuler.GetVector3Data();
        _data.Scale = settings.Scale.GetVector3Data();
    }

    private void FillLoot(List<IInventoryStack> stacks)
    {
        if (Loot is null && stacks.Count == 0)
            return;

        _isRefilling = true;
        var loot = Loot ?? CreateLoot();
        loot.SetTakeOnly(false);
        try
        {
            loot.ClearCells();
            stacks.ForEach(stack => loot.Add(stack));
        }
        finally
        {
            loot.SetTakeOnly(true);
            _isRefilling = false;
        }
    }

    private IInventories CreateLoot()
    {
        var loot = OpenLoot(_data.Inventories = []);
        loot.AddInventory(null, Description.LootInventory ?? throw new InvalidOperationException($"{Description.Id} can't hold loot"));
        return loot;
    }

    private IInventories OpenLoot(List<InventoryData> data)
    {
        Loot = new Inventories(data, _world);
        Loot.InventoryChanged += OnLootChanged;
        return Loot;
    }

    private void OnLootChanged(IInventories loot)
    {
        if (!_isRefilling && Amount > 0 && loot.IsEmpty())
            ApplyGathering(Amount);
    }
}
