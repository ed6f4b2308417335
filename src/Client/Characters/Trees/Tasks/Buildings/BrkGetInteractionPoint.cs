using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where one stands to use a building, coming from a character or a point.</summary>
public sealed class BrkGetInteractionPoint : BuildingAttempt
{
    public bool forWorker;
    public SharedBrkCharacterModelVariable fromCharacter = new();
    public SharedVector3 fromPosition = new();
    public SharedVector3 storeResult = new();

    protected override bool Try(BuildingModel model)
    {
        if (Context.EntriesOf(model) is not { } entries)
            return false;
        var from = fromCharacter.PositionOr(fromPosition);
        storeResult.Value = forWorker ? entries.GetInteractionPointForWorker(from) : entries.GetInteractionPoint(from);
        return true;
    }
}
