using Murvel.Model.Places;

namespace Murvel.Model.Pets;

/// <summary>What the variants of a spawn container are matched against: the location's conditions and the player's level.</summary>
public readonly record struct AvatarContainerEnvironment(GenConditionValues Conditions, int Level);
