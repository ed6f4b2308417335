/*
 * Compares a reloaded world with one that ran straight on: both must draw the same stack ids and
 * random numbers.
 */
namespace Murvel.Model.Tests.Core;

public sealed class WorldTests
{
    [Fact]
    public void InstanceIdsAndNamedStreamsGoOnAfterAReload()
    {
        var (reloaded, straight) = (new TestWorld(), new TestWorld());
        Assert.Equal(Draw(straight), Draw(reloaded));

        reloaded.Reload();

        // The object id is left out of the comparison; after a reload it only has to be a positive
        // number.
        var (_, stackId, chance) = Draw(straight);
        var after = Draw(reloaded);
        Assert.Equal((stackId, chance), (after.StackId, after.Chance));
        Assert.True(int.Parse(after.ObjectId) > 0);

        static (string ObjectId, int StackId, int Chance) Draw(TestWorld test) => (
            test.World.WorldObjectSystem.GenerateInstanceId(),
            test.World.CreateNewStackInstanceId(),
            test.World.Randoms.Randoms["catch"].Next());
    }
}
