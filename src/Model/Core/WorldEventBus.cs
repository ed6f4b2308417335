namespace Murvel.Model.Core;

/// <summary>
/// Announces what happens in the game to quests, passes, achievements and the scene, which needn't know who caused it. Events that
/// carry an area's types stand in that area's file.
/// </summary>
public sealed partial class WorldEventBus
{
    /// <summary>Once in each second of play.</summary>
    public event Action? OnUpdate;

    public event Action? OnPinnedTaskTrackingChanged;

    /// <summary>With the recipe's id and the amount.</summary>
    public event Action<string, int>? OnCraftCompleted;

    public event Action? OnCraftQueueChanged;

    public event Action? OnBuildingCollectionChanged;

    /// <summary>A reward or a product was taken; with the item's id and the amount.</summary>
    public event Action<string, int>? OnInventoryStackTaken;

    /// <summary>Loot reached the player's inventory; with the item's id and the amount.</summary>
    public event Action<string, int>? OnLoot;

    /// <summary>With the id of the use target.</summary>
    public event Action<string>? OnInteract;

    /// <summary>With the item's id.</summary>
    public event Action<string>? OnItemUse;

    /// <summary>With the wave's number.</summary>
    public event Action<int>? OnCanyonChallengeWaveComplete;

    /// <summary>With the id of the ladder's view and the new division.</summary>
    public event Action<string, int>? OnLadderPromotion;

    public event Action? OnFillFeederFoodAdded;

    /// <summary>With the damage, which is never negative.</summary>
    public event Action<int>? OnCursedNexusDamage;

    public event Action? OnCursedNexusDestroy;

    /// <summary>With the behaviour's id.</summary>
    public event Action<string>? OnBehaviourScenarioCompleted;

    /// <summary>With the quest's id and the value that its objective waits for.</summary>
    public event Action<string, string>? OnBehaviorCompleteSubjectRequested;

    /// <summary>With the conversation's id.</summary>
    public event Action<string>? OnConversationFinished;

    /// <summary>With the amounts by item id.</summary>
    public event Action<IReadOnlyDictionary<string, int>>? OnPetLevelingItemUsed;

    /// <summary>With the trader's id, the item's id and the amount.</summary>
    public event Action<string, string, int>? OnBoughtFromTrader;

    /// <summary>With the emotion's id.</summary>
    public event Action<string>? OnPetEmotion;

    /// <summary>With the number of spins.</summary>
    public event Action<int>? OnFortuneWheelSpin;

    public void Update() => OnUpdate?.Invoke();

    public void SendPinnedTaskTrackingChanged() => OnPinnedTaskTrackingChanged?.Invoke();

    public void SendCraftCompleted(string recipeId, int amount) => OnCraftCompleted?.Invoke(recipeId, amount);

    public void SendCraftQueueChanged() => OnCraftQueueChanged?.Invoke();

    public void SendBuildingCollectionChanged() => OnBuildingCollectionChanged?.Invoke();

    public void SendStackTaken(string stackId, int amount) => OnInventoryStackTaken?.Invoke(stackId, amount);

    public void Sendloot(string stackId, int count) => OnLoot?.Invoke(stackId, count);

    public void SendInteract(string useTargetId) => OnInteract?.Invoke(useTargetId);

    public void SendItemUse(string stackId) => OnItemUse?.Invoke(stackId);

    public void SendCanyonChallengeWaveComplete(int number) => OnCanyonChallengeWaveComplete?.Invoke(number);

    public void SendLadderPromotion(string ladderViewId, int division) => OnLadderPromotion?.Invoke(ladderViewId, division);

    public void SendFoodAmountAdded() => OnFillFeederFoodAdded?.Invoke();

    public void SendCursedNexusDamage(int damage) => OnCursedNexusDamage?.Invoke(Math.Abs(damage));

    public void SendCursedNexusDestroy() => OnCursedNexusDestroy?.Invoke();

    public void SendBehaviourScenarioCompleted(string behaviourId) => OnBehaviourScenarioCompleted?.Invoke(behaviourId);

    public void SendBehaviorCompleteSubjectRequested(string questIdValue, string value) =>
        OnBehaviorCompleteSubjectRequested?.Invoke(questIdValue, value);

    public void SendConversationFinished(string conversationId) => OnConversationFinished?.Invoke(conversationId);

    public void SendPetLevelingItemUsed(IReadOnlyDictionary<string, int> amounts) => OnPetLevelingItemUsed?.Invoke(amounts);

    public void SendBoughtFromTrader(string traderId, string stackId, int amount) => OnBoughtFromTrader?.Invoke(traderId, stackId, amount);

    public void SendPetEmotionAction(string petEmotionId) => OnPetEmotion?.Invoke(petEmotionId);

    public void SendFortuneWheelSpin(int amount) => OnFortuneWheelSpin?.Invoke(amount);

    /// <summary>Passes on what the player's own models announce.</summary>
    public void Subscribe(Player player)
    {
        player.ShopInbox.ItemTaken += SendItemTaken;
        player.Character.Equip.InventoryStackAdded += SendPlayerEquipAdded;
        player.Pets.Pets.FoodAmountAdded += SendFoodAmountAdded;
    }

}
