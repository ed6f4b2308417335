using Murvel.Model.Places;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Worlds.Story;

/// <summary>What is to be found where, as the pinned task tells a player. It is learned by exploring a world of its own.</summary>
public sealed class Atlas
{
    private static readonly Lazy<Atlas> Learned = new(() => new Atlas());

    private readonly Dictionary<string, HashSet<string>> _placesOf = [];

    private Atlas()
    {
        var scout = new TestWorld();
        Routes = [.. scout.References.NavigationMapRoutes.Values.Where(route => route.Id.Contains("_to_") && !route.Id.Contains("clan"))];
        foreach (var route in Routes.DistinctBy(To).Where(route => To(route) != "spirit_cave"))
        {
            var location = scout.Travel(route.Id);
            scout.Explore();
            var ids = location.ResourceObjects.ToList().Select(one => one.Description.Id)
                .Concat(location.LootObjects.GetValues().Select(one => one.Description.Id))
                .Concat(location.Characters.GetValues().Where(one => one.AvatarDescription.PetSkin is null).Select(one => one.AvatarId))
                .Concat(location.Buildings.Values.Select(one => one.Description.RootId))
                .Concat(MurvelsOf(To(route)))
                .Append(route.GetTargetLocation().Id);
            foreach (string id in ids)
                _placesOf.GetOrCreate(id).Add(To(route));
        }
    }

    public static Atlas Instance => Learned.Value;

    /// <summary>The ways on foot, which are named after the places that they join.</summary>
    public List<NavigationMapRouteDescription> Routes { get; }

    public static string From(NavigationMapRouteDescription route) => route.Id.Split("_to_")[0];

    public static string To(NavigationMapRouteDescription route) => route.Id.Split("_to_")[1];

    /// <param name="ids">Of locations, resource objects, loot objects, creatures or lines of buildings.</param>
    public List<string> PlacesOf(params IEnumerable<string> ids) =>
        [.. ids.SelectMany(id => _placesOf.GetValueOrDefault(id) ?? []).Distinct()];

    private static IEnumerable<string> MurvelsOf(string place)
    {
        string habitat = place switch { "isle" => "island", "island" => "island_2", _ => place };
        return TestContent.Tables.GetNode("avatar_containers").GetNodeList("mur_kinds_" + habitat)
            .Select(spawn => spawn.GetString("avatar_id"));
    }
}
