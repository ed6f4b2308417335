/*
 * Shows the windows for level rewards, loot boxes and the postbox, filled with rewards from the
 * game's own data. StoryRewards gathers battlepass rewards over a range of levels, Supplies gives
 * one fixed reward to both loot box windows, and OpenPostbox refills the player's inbox before it
 * opens.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Story;
using Murvel.Platform.Pools;
using Murvel.Shared.Data;

namespace Murvel.Playing.Visits;

/// <summary>The windows that hand things to the player.</summary>
internal static class RewardVisits
{
    /// <summary>
    /// Flattens levels into lines and lines into rewards. It is evaluated lazily, and the callers
    /// spread it into a list: from 20 with count 1 reads level 20 alone, and from 1 with count 60
    /// reads levels 1 to 60.
    /// </summary>
    private static IEnumerable<BattlepassReward> StoryRewards(PlaySession play, int from, int count) => Enumerable.Range(from, count)
        .SelectMany(level => play.World.BattlepassSystem.BattlepassStory.BattlepassModel.Levels.GetLevel(level).Lines.Values)
        .SelectMany(static line => line.Rewards);

    private static IReward Supplies(PlaySession play) => play.References.Rewards["ladder_canyon_1_first"].Reward;

    [Visit("complete")]
    private static void LevelUp(PlaySession play) =>
        play.Game.DialogsManager.Get<CompleteDialog>()!.ShowLevelUpWithTechnologies([.. StoryRewards(play, 20, 1)]);

    [Visit("complete.many")]
    private static void Many(PlaySession play) => play.Game.DialogsManager.Get<CompleteDialog>()!.Show([.. StoryRewards(play, 1, 60)]);

    [Visit("lootbox_content")]
    private static void Content(PlaySession play) => play.Game.DialogsManager.Get<LootBoxContentDialog>()!
        .Show(Supplies(play), play.Bag, play.NewStack("mur_lootbox_resourse_craft_1", 3));

    [Visit("lootbox_result")]
    private static void Result(PlaySession play) => play.Game.DialogsManager.Get<LootBoxResultDialog>()!.Show([Supplies(play)]);

    [Visit("postbox")]
    private static void Postbox(PlaySession play) => OpenPostbox(play, deliveries: 9);

    [Visit("postbox.empty")]
    private static void EmptyPostbox(PlaySession play) => OpenPostbox(play, deliveries: 0);

    private static void OpenPostbox(PlaySession play, int deliveries)
    {
        var inbox = play.Player.ShopInbox;
        // The copy made by ToList is needed because the loop removes from the collection it would
        // otherwise be walking through.
        foreach (var item in inbox.Items.ToList())
            inbox.RemoveItem(item);
        // Takes the stacks at positions 0, 16, 32 and so on, which gives a spread of different
        // items. Nine deliveries reach position 128; a shorter list gives fewer, and 0 leaves the
        // inbox empty.
        foreach (var (index, item) in play.References.InventoryStacks.Values.Where((_, index) => index % 16 == 0).Take(deliveries).Index())
            inbox.Add(item.CreateStack(play.World, 12), (ShopV2InboxItemType)index);
        play.Open(new DialogContext(PostboxDialogController.Id));
    }
}
