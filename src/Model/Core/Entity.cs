namespace Murvel.Model.Core;

/// <summary>A model that has an identity.</summary>
public abstract class Entity(string id) : IEntity
{
    public string Id { get; } = id;
}
