using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>There is an exit, or else a way to the border; the nearest is stored.</summary>
public sealed class BrkTutorialGetNearestLocationExit : OwnerCondition
{
    public SharedVector3 storeResult = new();

    protected override bool Holds(CharacterModel character)
    {
        if (!Context.BattleController.TryGetClosestLocationExit(out var exit)
            && !NearestLocationBorderPointOfInterest.TryGenerateAny(Context.World, Context.Location, character.Position, out exit))
            return false;
        storeResult.Value = exit;
        return true;
    }
}
