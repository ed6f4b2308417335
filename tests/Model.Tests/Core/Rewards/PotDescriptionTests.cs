/*
 * Adds a pot to the content through a JSON design, has the checker look it over and then reads it
 * back from a test world. The level requirement fails for a new player, but the reward still pays,
 * since the test awards it directly without asking the requirement.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Core;

public class PotDescriptionTests
{
    private const string Design = """
        {
          "resources": { "stew": { "type": "limited_resource", "max_amount": 20 } },
          "pot": { "harvest_pot": {
            "items": ["mur_resourse_primary_wood_1"], "resource": "stew", "requirement": { "type": "level", "level": 2 },
            "reward": { "type": "donut", "coin_id": "earn_coin_soft_10" },
          } },
        }
        """;

    [Fact]
    public void APotPassesTheCheckAndPaysItsReward()
    {
        Assert.Empty(TestContent.Check(Design));
        var test = new TestWorld(Design);
        var pot = test.References.PotDescriptions["harvest_pot"];
        Assert.False(pot.Requirement!.Check(test.Player, test.World));
        Assert.Equal(10, ((StaticResourceRewardResult)pot.Reward.Award(test.Player, test.World)).Amount);
    }
}
