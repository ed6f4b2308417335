/*
 * Builds the table of selection functions from a node and picks two of them by id, one for
 * ordinary players and one for those in the experiment. The caller works out which group the
 * player is in and passes it to GetFunction.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The functions by which the player picks an enemy.</summary>
public sealed class EnemyTargetSelectionDescription
{
    public EnemyTargetSelectionDescription(RawNode node, References references)
    {
        // Must come first, as both picks below are entries of this table.
        Functions = references.BuildTypedDictionaryDescription<EnemyTargetSelectionFunction>(node.GetNode("functions"));
        Function = Functions[node.GetString("function")];
        ExperimenterFunction = Functions[node.GetString("experimenter_function")];
    }

    public Descriptions<EnemyTargetSelectionFunction> Functions { get; }

    public EnemyTargetSelectionFunction Function { get; }

    public EnemyTargetSelectionFunction ExperimenterFunction { get; }

    public EnemyTargetSelectionFunction GetFunction(bool experimenter) => experimenter ? ExperimenterFunction : Function;
}
