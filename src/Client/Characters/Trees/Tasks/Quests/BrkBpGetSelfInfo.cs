/*
 * Copies the id, level and total score of the pass held by the owner's scenario controller;
 * without an owner, controller or pass it fails and leaves the stored values unchanged.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how the pass stands whose behaviour this tree is.</summary>
public sealed class BrkBpGetSelfInfo : InstantAction
{
    public SharedString battlepassId = new();
    public SharedInt level = new();
    public SharedInt score = new();

    protected override bool Try()
    {
        if (Owner?.Get<ScenarioController>()?.Battlepass is not { } pass)
            return false;
        (battlepassId.Value, level.Value, score.Value) = (pass.Description.Id, pass.Level, pass.TotalScore);
        return true;
    }
}
