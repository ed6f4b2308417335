using Murvel.Model.Characters;
using Murvel.Model.Places;

namespace Murvel.Model.Core;

/// <content>What the player has cooked and eaten, and wants gathered.</content>
public sealed partial class Player
{
    public CookingModel Cooking { get; }

    public AutoUseSettingsModel AutoUseSettings { get; }
}
