namespace Murvel.Model.Core;

/// <summary>What rewards, requirements and amounts are applied to: the player, a character, a location, a building.</summary>
public interface IEntity
{
    string Id { get; }
}
