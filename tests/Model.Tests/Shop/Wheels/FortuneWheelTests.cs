/*
 * Checks how a fortune wheel picks its fields, what a spin costs and that a restart leaves the
 * coming rewards unchanged.
 */
using Murvel.Model.Shop;

namespace Murvel.Model.Tests.Shop;

public sealed class FortuneWheelTests
{
    private const string Design = """
        { "fortune_wheel": { "x": {
          "random_id": "lootboxes", "spin_stack_item_id": "mur_tools_murdice_4", "spin_cost": 2, "multi_spin_count": 20,
          "items": [{ "view_id": 1, "weight": 1 }, { "view_id": 2, "weight": 3 }, { "view_id": 3 }]
        } } }
        """;

    /// <summary>
    /// The weights 1 and 3 split the range at a quarter, and 0.25 itself still belongs to the first
    /// field. The third field has no weight, so even 0.999 doesn't reach it.
    /// </summary>
    [Theory]
    [InlineData(0.25, 1)]
    [InlineData(0.26, 2)]
    [InlineData(0.999, 2)]
    public void FieldsAreDrawnByWeight(double roll, int viewId) =>
        Assert.Equal(viewId, TestContent.Load(Design).FortuneWheels["x"].Pick(roll).ViewId);

    [Fact]
    public void SpinsCostTokensAndARestartDoesntChangeThem()
    {
        var (test, restarted) = (new TestWorld(Design), new TestWorld(Design));
        restarted.Reload();
        var wheel = Assert.IsType<FortuneWheelModel>(test.Player.FortuneWheels.GetModel("x"));
        test.Give("mur_tools_murdice_4", 3);

        wheel.ConsumeSpinCurrencyTokens();

        // Three tokens less the cost of 2 leave 1, too few for another spin.
        Assert.Equal((1, false), (wheel.GetSpinStackAmount(), wheel.CanSpinForTokens()));
        // Both worlds share a design and only one was reloaded, so equal rewards show that a
        // reload doesn't redraw them.
        Assert.Equal(wheel.MultiRollReward(), restarted.Player.FortuneWheels.GetModel("x")?.MultiRollReward());
    }
}
