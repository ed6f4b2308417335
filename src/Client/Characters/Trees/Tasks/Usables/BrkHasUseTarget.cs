/*
 * Compares the use target that the player's detection currently holds with one of four variables,
 * tried in the order use target, character, resource, building. The first that is set decides
 * alone, so a mismatch there gives false even if a later one would match.
 */
using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>The player is about to use the first of these that is set; if none is, anything.</summary>
public sealed class BrkHasUseTarget : BrkConditional
{
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedBrkCharacterModelVariable characterTarget = new();
    public SharedBrkResourceObjectVariable resourceTarget = new();
    public SharedBrkBuildingVariable buildingTarget = new();

    protected override bool Holds()
    {
        if (Context.BattleController.PlayerController.TargetDetection.UseTarget is not { } current)
            return false;
        if (useTarget.Unwrap is { } target)
            return current == target;
        // From here on the variables hold models, so the current target is cast to the fitting
        // type and its model compared.
        if (characterTarget.Unwrap is { } character)
            return (current as GameCharacterController)?.Model == character;
        if (resourceTarget.Unwrap is { } resource)
            return (current as LocationResourceController)?.ResourceModel == resource;
        return buildingTarget.Unwrap is not { } building || (current as IBuildingUseTarget)?.Building == building;
    }
}
