using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Migrations.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration77;

/// <summary>
/// Gives every workbench its worker: a pet of the right kind that has worked before if there is one, or another free one, or
/// a new one of little worth. At home a worker needs a bed as well.
/// </summary>
internal sealed class WorkerAssignment
{
    private const string Home = "home";

    private readonly RawNode _data;
    private readonly RawNode _pets;
    private readonly RawNode _ownedPets;
    private readonly InstanceIds _ids;
    private readonly Dictionary<string, Queue<string>> _freePets;
    private readonly Dictionary<string, Queue<string>> _freeBeds;

    public WorkerAssignment(RawNode data, RawNode homeBuildings)
    {
        _data = data;
        _pets = data.TryGetPath("player", "pets");
        _ownedPets = _pets.GetOrCreateNode("owned_pets");
        _ids = InstanceIds.Of(data);
        _freePets = FindFreePets();
        _freeBeds = FindBeds(homeBuildings);
    }

    public void Run()
    {
        var groups = _data.TryGetNode("global_map_locations").Keys.Where(id => id != Home).Append(Home).ToList();
        foreach ((string id, var location) in groups.SelectMany(group => Locations.InGroup(_data, group)))
        {
            var buildings = Locations.Buildings(location);
            foreach (string key in buildings.Keys)
            {
                if (Workplaces.Workers.TryGetValue(buildings.TryGetNode(key).GetString("description_id"), out string? kind))
                    Assign(kind, key, isAtHome: id == Home);
            }
        }

        _ids.Save(_data);
    }

    private void Assign(string kind, string workbenchKey, bool isAtHome)
    {
        string petKey = _freePets.TryGetValue(kind, out var free) && free.Count > 0
            ? free.Dequeue()
            : AddLowRatingDummyWorker(kind);
        string? house = null;
        if (isAtHome && !_freeBeds[Workplaces.ElementOf(kind)].TryDequeue(out house))
            return;

        var pet = _ownedPets.GetNode(petKey);
        pet["workbench_instance_id"] = workbenchKey;
        if (house is not null)
            pet["house_instance_id"] = house;
    }

    /// <summary>
    /// Pets by their kind. Those that had a workbench come first, then old workers, then the idle; none that is out with the
    /// player.
    /// </summary>
    private Dictionary<string, Queue<string>> FindFreePets()
    {
        var workers = _pets.GetNodeList("workers")
            .Select(worker => worker.GetString("pet_id"))
            .Where(_ownedPets.ContainsKey)
            .Distinct()
            .ToList();
        _pets.Remove("workers");

        var free = workers.ConvertAll(key => (Key: key, Priority: 1));
        foreach (string key in _ownedPets.Keys)
        {
            var pet = _ownedPets.TryGetNode(key);
            bool hadWorkbench = pet.Remove("workbench_instance_id");
            if (pet.GetInt("pocket_slot") <= 0 && !workers.Contains(key))
                free.Add((key, hadWorkbench ? 0 : 2));
        }

        return free.OrderBy(pet => pet.Priority)
            .GroupBy(pet => _ownedPets.TryGetNode(pet.Key).GetString("proto_pet_id"), pet => pet.Key)
            .ToDictionary(group => group.Key, group => new Queue<string>(group));
    }

    /// <summary>Houses at home by their element, each as often as it has beds.</summary>
    private static Dictionary<string, Queue<string>> FindBeds(RawNode buildings)
    {
        var beds = Workplaces.Elements.ToDictionary(element => element, _ => new Queue<string>());
        foreach (string key in buildings.Keys)
        {
            if (!Workplaces.Houses.TryGetValue(buildings.TryGetNode(key).GetString("description_id"), out var house))
                continue;
            for (int i = 0; i < house.Beds; i++)
                beds[house.Element].Enqueue(key);
        }

        return beds;
    }

    private string AddLowRatingDummyWorker(string kind)
    {
        var pet = LowRatingPet.Build(kind, _ids.Take(), _ownedPets.Count);
        string key = OwnedPets.GeneratePetInstanceId(_pets);
        _ownedPets.Add(key, pet);
        return key;
    }
}
