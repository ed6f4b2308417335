using Murvel.Playing.Endurance;

namespace Murvel.Client.Tests.Reliability;

/// <summary>What a <see cref="Busybody"/> has got is just what it has paid for.</summary>
internal static class Books
{
    private const int GoldPerPack = 60, DonutsPerPack = 50, DonutsPerTonic = 3;

    /// <param name="gold">On the server.</param>
    /// <param name="hasOpenPayment">One pack may be paid for and still to be fetched.</param>
    public static void Check(Holdings first, Holdings now, int gold, bool hasOpenPayment = false)
    {
        var woodPerAxe = TestContent.References.Recipes[Busybody.Axe].Ingredients[Busybody.Wood];
        Assert.Equal(first.Player, now.Player);
        Assert.Equal(first.Wood + woodPerAxe * first.Axes, now.Wood + woodPerAxe * now.Axes);
        Assert.Equal(first.Eggs + first.PetCount, now.Eggs + now.PetCount);
        Assert.Distinct(now.Pets.Split(' '));

        var paid = (Busybody.StartGold - gold) * DonutsPerPack / GoldPerPack;
        var received = now.Donuts - first.Donuts + DonutsPerTonic * (now.Tonics - first.Tonics);
        Assert.True(
            received == paid || (hasOpenPayment && received == paid - DonutsPerPack), $"Paid for {paid} donuts, and has {received}.");
    }
}
