/*
 * Draws thirty death screen pictures and checks that each run of three holds every picture once.
 */
using Murvel.Shared.Extensions;

namespace Murvel.Model.Tests.Story;

public class DeathScreenModelTests
{
    [Fact]
    public void EachPictureComesOnceInACycle()
    {
        var screen = new TestWorld("""{ "death_screen": { "sprites": ["a", "b", "c"] } }""").World.DeathScreen;
        var cycles = Enumerable.Range(0, 30).Select(_ => screen.GetNextSprite()).Chunk(3).Select(cycle => string.Concat(cycle)).ToList();
        Assert.All(cycles, cycle => Assert.Equal("abc", string.Concat(cycle.Order())));
        // Ten cycles in one fixed order would fail here, so the order has to vary.
        Assert.True(cycles.Distinct().Count() > 1);
    }
}
