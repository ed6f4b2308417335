/*
 * Recounts the worn items after one is put on and raises the subject to 1 when enough of them are
 * listed.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Is 1 once the player wears enough of the listed items at the same time.</summary>
[TypeKey<AchievementSubjectModel>("equip")]
public sealed class EquipAchievementSubjectModel(EquipAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<EquipAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnPlayerEquipAdded += OnPlayerEquipAdded;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnPlayerEquipAdded -= OnPlayerEquipAdded;

    protected override void CatchUp()
    {
        var equip = Player.Character.Equip;
        // With five ids listed and a TotalAmount of 3, three matching stacks will do. Stacks are
        // counted and not distinct ids, so two stacks of one listed id make 2. The IsEmpty check
        // keeps a TotalAmount of 0 from being met by a player who wears nothing.
        if (!equip.IsEmpty() && equip.GetAllStacks().Count(stack => Description.StackIds.Contains(stack.Id)) >= Description.TotalAmount)
            RaiseTo(1);
    }

    /// <summary>
    /// The item must already be in Equip when the event fires, since the recount ignores the
    /// argument.
    /// </summary>
    private void OnPlayerEquipAdded(IInventoryStack stack) => CatchUp();
}

/// <summary>The keys of <see cref="EquipAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("equip")]
public sealed class EquipAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public IReadOnlyList<string> StackIds { get; } = node.GetIds<InventoryStackDescription>("stack_ids");

    public int TotalAmount { get; } = node.GetInt("total_amount");
}
