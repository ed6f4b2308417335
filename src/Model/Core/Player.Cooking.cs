namespace Murvel.Model.Core;

/// <content>What the player has cooked and eaten.</content>
public sealed partial class Player
{
    public CookingModel Cooking { get; }
}
