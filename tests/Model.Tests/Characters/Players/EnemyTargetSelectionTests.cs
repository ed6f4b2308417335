/*
 * Compares two ways of weighing a target: one by distance alone, the other with losses taken off
 * for where the target stands and what it is.
 */
using System.Numerics;

namespace Murvel.Model.Tests.Characters;

public class EnemyTargetSelectionTests
{
    private readonly TestWorld _test = new();

    /// <summary>
    /// The player faces +Z, so a negative distance is behind. That costs the tripod 6 more, unless
    /// it is in agro.
    /// </summary>
    [Theory]
    [InlineData("mur_avatar_machine_tripod", 10, false, 6)]
    [InlineData("mur_avatar_machine_tripod", -10, false, 12)]
    [InlineData("mur_avatar_machine_tripod", -10, true, 6)]
    [InlineData("mur_npc_fairly", -10, false, 18)]
    [InlineData("mur_npc_fairly", -0.5, false, 0)]
    [InlineData("mur_npc_fairly", -0.8, false, 0)] // They touch.
    public void TheWeightedChoiceAddsLossesToTheDistance(string avatar, float ahead, bool agro, float loss)
    {
        var selection = _test.Player.Description.EnemyTargetSelection;
        var target = _test.Spawn(avatar, _test.Character.Position + new Vector3(0, 0, ahead));
        target.States.Agro.Set(agro);
        var nearest = selection.GetFunction(experimenter: true).GetTargetWeight(Vector3.UnitZ, _test.Character, target);
        // Weights are mostly negative, and a greater one means a nearer target.
        Assert.Equal(target.Radius - Math.Abs(ahead), nearest, 0.001);
        Assert.Equal(
            nearest - loss, selection.GetFunction(experimenter: false).GetTargetWeight(Vector3.UnitZ, _test.Character, target), 0.001);
    }
}
