/*
 * Holds the state of one loot object: its place, contents, lock and behaviour. Place, seal,
 * unlocked flag, behaviour id and prefab index are written to the LootObjectData that also goes
 * into the save. The constructor serves new and saved objects alike; a new one then needs Init,
 * which fills and places it, while ReapplyOverridesFromSettings refills a pooled one. When
 * UnlockModel reports an unlock, HandleUnlockChanged awards the rewards, records the unlock and
 * tells the listeners.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A chest, crate or nest: inventories that rewards fill, behind a lock.</summary>
public sealed partial class LootObjectModel : LocationObjectModel, IEntity
{
    private readonly LootObjectData _data;
    private readonly World _world;
    private readonly List<CharacterModel> _unlockActionCharacters = [];

    /// <summary>Persistent inventories are filled only by the first object that shows them.</summary>
    private readonly bool _needsLoot = true;

    public LootObjectModel(LootObjectDescription description, string instanceId, LootObjectData data, World world)
        : base(instanceId, data)
    {
        Description = description;
        _data = data;
        _world = world;
        Inventories = IsPersistentInventories
            ? world.PersistentInventories.GetOrCreateInventories(description.PersistentInventoryId, out _needsLoot)
            : new Inventories(data.Inventories, world);
        // No parts means that nothing was saved or shared yet. Take-only is then left for Init to
        // set, since the object must be filled first; existing inventories get it at once.
        if (Inventories.InventoryParts.Count == 0)
            Inventories.AddInventory(null, description.Inventory);
        else if (description.TakeOnly)
            Inventories.SetTakeOnly(true);

        // The handler is attached after the saved lock state is in, so loading an unlocked object
        // doesn't award its rewards again.
        UnlockModel = new UnlockModel(description.UnlockDescription, data.Unlocked, data.Sealed, world);
        UnlockModel.OnChanged += HandleUnlockChanged;
        SetBehaviour(string.IsNullOrEmpty(data.BehaviourId) ? description.Behaviour : data.BehaviourId);
        // Keeps a saved index valid when the design has fewer prefabs than it needs: 5 with 3
        // prefabs becomes 2. The check avoids a remainder by zero.
        if (description.Prefabs.Count > 0)
            data.PrefabIndex %= description.Prefabs.Count;
    }

    public event Action? Unlocked;

    /// <summary>The pool has handed the object out again.</summary>
    public event Action? OnApplyNewSettings;

    public LootObjectDescription Description { get; }

    /// <summary>As an entity, the object goes by its kind.</summary>
    public string Id => Description.Id;

    public IInventories Inventories { get; }

    public UnlockModel UnlockModel { get; }

    public IReadOnlyList<CharacterModel> UnlockActionCharacters => _unlockActionCharacters;

    public BehaviourDescription? Behaviour { get; private set; }

    public SessionState? ScenarioData { get; private set; }

    public Vector3 Position => _data.Position.GetVector3();

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Rotation => _data.Rotation.GetVector3();

    public SnapMode SnapMode => (SnapMode)_data.SnapMode;

    public int PrefabIndex => _data.PrefabIndex;

    public bool Sealed => _data.Sealed;

    public bool CanUse => !(Description.CantUseWhenEmpty && Inventories.IsEmpty());

    public string LockedMessage => Description.LockedMessage;

    public bool IsPersistentInventories => Description.PersistentInventoryId.Length > 0;

    /// <summary>
    /// Completes a new object. Without a custom behaviour it keeps the one that the constructor
    /// chose; take-only comes last, after the filling.
    /// </summary>
    public void Init(LootObjectSettings settings)
    {
        // Skipped for persistent inventories that already existed, or each further object that
        // shows them would add its loot again.
        if (_needsLoot)
            EmitLootGeneration();

        ApplyPlacement(settings);
        _data.PrefabIndex = settings.PrefabIndex;
        SetBehaviour(settings.CustomBehaviour?.Id);
        if (Description.TakeOnly)
            Inventories.SetTakeOnly(true);
    }

    /// <summary>Makes a used object of the pool as good as new.</summary>
    public void ReapplyOverridesFromSettings(LootObjectSettings settings)
    {
        // Prefab index, behaviour and scenario data stay as they were. The cells are emptied
        // before new loot comes, and take-only is lifted while the rewards add their stacks.
        ApplyPlacement(settings);
        UnlockModel.Lock();
        Inventories.ClearCells();
        Inventories.SetTakeOnly(false);
        EmitLootGeneration();
        Inventories.SetTakeOnly(Description.TakeOnly);
        LocationObjectLivePlacer?.ResetBudget();
        OnApplyNewSettings?.Invoke();
    }

    public void EmitLootGeneration()
    {
        Description.CreationReward?.Award(this, _world);
        Description.StackCollectionLootReward?.Award(this, _world);
        MarkStacksAsLoot();
    }

    public void MarkStacksAsLoot()
    {
        foreach (var (_, stack) in FilledCells())
            stack.IsLoot = true;
    }

    /// <summary>
    /// An empty id keeps the current behaviour. ScenarioData is made once, over data that is saved,
    /// and survives a later change of behaviour.
    /// </summary>
    public void SetBehaviour(string? behaviourId)
    {
        if (string.IsNullOrEmpty(behaviourId))
            return;

        Behaviour = _world.References.Behaviours[behaviourId];
        _data.BehaviourId = behaviourId;
        ScenarioData ??= new SessionState(Description.Id, _data.ScenarioData ??= new SessionStateData(), false);
    }

    public void SetSealed(bool isSealed)
    {
        // The seal is held both in the saved data and in UnlockModel; changing it through here
        // keeps the two in agreement.
        _data.Sealed = isSealed;
        UnlockModel.SetSealed(isSealed);
    }

    public void AddUnlockActionCharacter(CharacterModel character)
    {
        if (!_unlockActionCharacters.Contains(character))
            _unlockActionCharacters.Add(character);
    }

    public void RemoveUnlockActionCharacter(CharacterModel character) => _unlockActionCharacters.Remove(character);

    public LocationObjectItemData CreateLocationObjectItemData() => new() { DescriptionId = Description.Id, Item = _data };

    private void ApplyPlacement(LootObjectSettings settings)
    {
        SetSealed(Description.Sealed);
        _data.SnapMode = (int)settings.SnapMode;
        _data.Position = settings.Position.GetVector3Data();
        _data.Rotation = settings.RotationEuler.GetVector3Data();
    }

    private void HandleUnlockChanged(bool unlocked)
    {
        if (!unlocked)
        {
            _data.Unlocked = false;
            return;
        }

        if (Description.UnlockReward is { } reward)
        {
            // Take-only is lifted so that the reward can be put in, then set back to the design's
            // value.
            Inventories.SetTakeOnly(false);
            reward.Award(this, _world);
            Inventories.SetTakeOnly(Description.TakeOnly);
        }

        Description.PlayerUnlockReward?.Award(_world.Player, _world);
        if (Description.UnlockExperience > 0)
            _world.Player.AddExp(Description.UnlockExperience, "gather", Description.Id);
        // Marks whatever the object holds by now, not just what the reward added.
        if (Description.UnlockReward is not null || Description.PlayerUnlockReward is not null)
            MarkStacksAsLoot();

        // Set before Unlocked is raised, so listeners find the unlock already recorded.
        _data.Unlocked = true;
        LocationObjectLivePlacer?.ConsumePlacerBudget();
        Unlocked?.Invoke();
        _world.WorldEventBus.SendLootObjectUnlock(Description);
    }

    /// <summary>
    /// Reads the cells lazily, while the caller iterates, so a cell changed in the meantime is seen
    /// as it is then.
    /// </summary>
    private IEnumerable<(IInventoryCell Cell, IInventoryStack Stack)> FilledCells()
    {
        foreach (var cell in Inventories.InventoryParts.SelectMany(part => part.Cells))
        {
            if (!cell.IsEmpty() && cell.Stack is { } stack)
                yield return (cell, stack);
        }
    }
}
