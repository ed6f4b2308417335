/*
 * Ties the visibility of one loot chest in the location to the completion of the hut.
 */
using Murvel.Client.Places;

namespace Murvel.Client.Home;

/// <summary>A hut whose chest stays hidden until the hut is mended.</summary>
public sealed class SwampHutBuildingController : CollectionBuildingController
{
    private const string ChestId = "brk2_swamp_hut_persistent_chest";

    protected override void OnAttach()
    {
        base.OnAttach();
        // Sets the chest's first state when the battle controller reports that it is inited;
        // completion sets it again later.
        Listen(BattleController, nameof(BattleController.OnInited), UpdateState);
    }

    protected override void OnCollectionIsCompleted()
    {
        base.OnCollectionIsCompleted();
        UpdateState();
    }

    private void UpdateState()
    {
        var chest = Location.LootObjects.GetValues().FirstOrDefault(static loot => loot.Description.Id == ChestId);
        // A chest without a controller in the scene is passed over.
        BattleController.LocationController.FindLootObject(chest)?.Owner.SetActive(IsCompleted);
    }
}
