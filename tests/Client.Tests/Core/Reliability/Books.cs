/*
 * Compares two states of one player by sums that crafting, hatching and buying can't change. A
 * loss or a doubling shows as a difference, however often the game was restarted in between.
 */
using Murvel.Playing.Endurance;

namespace Murvel.Client.Tests.Core;

/// <summary>What a <see cref="Busybody"/> has got is just what it has paid for.</summary>
internal static class Books
{
    public const int DonutsPerPack = 50;

    private const int GoldPerPack = 60, DonutsPerTonic = 3;

    /// <param name="gold">On the server.</param>
    public static void Check(Holdings first, Holdings now, int gold)
    {
        var woodPerAxe = TestContent.References.Recipes[Busybody.Axe].Ingredients[Busybody.Wood];
        Assert.Equal(first.Player, now.Player);
        // An axe counts as the wood it took, so crafting one leaves the sum as it was.
        Assert.Equal(first.Wood + woodPerAxe * first.Axes, now.Wood + woodPerAxe * now.Axes);
        Assert.Equal(first.Eggs + first.PetCount, now.Eggs + now.PetCount);
        Assert.Distinct(now.Pets.Split(' '));

        // 120 gold spent, for example, has to have brought 120 * 50 / 60 = 100 donuts; those
        // turned into tonics are added back at three each.
        var paid = (Busybody.StartGold - gold) * DonutsPerPack / GoldPerPack;
        var received = now.Donuts - first.Donuts + DonutsPerTonic * (now.Tonics - first.Tonics);
        Assert.Equal(paid, received);
    }
}
