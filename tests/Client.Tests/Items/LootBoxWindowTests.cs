/*
 * Checks that a loot box is spent only when its whole content fits, by opening one that holds two
 * axes first with room for one and then with room for both.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Items;

public sealed class LootBoxWindowTests
{
    private const string Box = "mur_lootbox_resourse_craft_1";
    private const string Axe = "mur_tools_axe_1";
    private const string Filler = "mur_tools_pickaxe_1";

    [Fact]
    public void ABoxIsKeptUntilAllOfItsItemsFitTogether()
    {
        const string design = $$"""
            { "rewards": { "two_axes": { "type": "composite", "rewards": [
              { "type": "inventory_stack", "inventory_stack_id": "{{Axe}}" },
              { "type": "inventory_stack", "inventory_stack_id": "{{Axe}}" } ] } } }
            """;
        using var play = PlaySession.InMidGame(options: new() { Design = design });
        play.Bag.Add(play.NewStack(Box, 3));
        var (boxes, axes) = (play.Carried(Box), Axes());
        // Leaves one cell that could take an axe, one fewer than the reward needs; removing a
        // pickaxe later frees the second.
        while (play.Bag.FreeCellsCount(play.References.InventoryStacks[Axe]) > 1)
            play.Bag.Add(play.NewStack(Filler));
        play.Game.DialogsManager.Get<LootBoxContentDialog>()!.Show(
            play.References.Rewards["two_axes"].Reward, play.Bag, play.Bag.GetStack(Box)!);

        Assert.True(play.Pass(0.4).Press(Key.E).Shows("Your backpack is full"));
        Assert.Equal((boxes, axes), (play.Carried(Box), Axes()));

        play.Bag.RemoveStackAmount(Filler, 1);
        Assert.IsType<LootBoxResultDialog>(play.Press(Key.E).TopWindow);
        Assert.Equal((boxes - 1, axes + 2), (play.Carried(Box), Axes()));

        // Worn axes count too, so the sum holds wherever the reward ends up.
        int Axes() => play.Carried(Axe) + play.Character.Equip.StackAmount(Axe);
    }
}
