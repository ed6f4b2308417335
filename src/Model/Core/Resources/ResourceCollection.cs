using System.Diagnostics.CodeAnalysis;
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>All resources of the player: one for each that the design data has.</summary>
public sealed class ResourceCollection
{
    private readonly OrderedDictionary<string, Resource> _resources = [];

    /// <summary>Adds the saved records that are missing, and drops those that the design data no longer has.</summary>
    public ResourceCollection(Dictionary<string, ResourceData> resourcesData, World world)
    {
        foreach (var (id, description) in world.References.Resources)
        {
            if (!resourcesData.TryGetValue(id, out var data))
                resourcesData.Add(id, data = DataFactory.CreateResourceData(description.Type));

            var resource = ResourcesFactory.CreateResource(description, data, world);
            resource.AmountChanged += (changed, oldAmount, newAmount) => Changed?.Invoke(changed, oldAmount, newAmount);
            _resources.Add(id, resource);
        }

        foreach (var id in resourcesData.Keys.Except(_resources.Keys).ToList())
            resourcesData.Remove(id);
    }

    /// <summary>Any resource changed; gives the resource, the old amount and the new one.</summary>
    public event Action<Resource, double, double>? Changed;

    public IReadOnlyList<Resource> Values => _resources.Values;

    public Resource this[string id] => _resources[id];

    /// <summary>The resource as the kind it must be, or null for an unknown id.</summary>
    public T? Get<T>(string id)
        where T : Resource =>
        (T?)_resources.GetValueOrDefault(id);

    public bool TryGetValue(string id, [MaybeNullWhen(false)] out Resource resource) => _resources.TryGetValue(id, out resource);

    public bool ContainsKey(string id) => _resources.ContainsKey(id);
}
