/*
 * Holds the pet controller, which AddPartsOfVisit sets and CleanUpOnLeave notifies on departure.
 */
using Murvel.Client.Pets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The player's pets.</content>
public sealed partial class BattleController
{
    [NotAuthored] public PetController PetController { get; private set; } = null!;
}
