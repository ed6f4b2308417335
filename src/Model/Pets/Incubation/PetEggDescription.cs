using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>A kind of egg: what may hatch from it and where it is found.</summary>
public sealed class PetEggDescription(string id, RawNode node, References references) : Description(id)
{
    private readonly List<string> _globalMapLocationIds = node.GetStringList("global_map_location_ids");
    private readonly List<string> _locationHistoryIds = node.GetStringList("location_history_ids");

    public PetEggRewardDescription Reward { get; } = references.PetEggRewards[node.GetString("pet_egg_reward_id")];

    /// <summary>Picks its look in the incubator.</summary>
    public string EggMaterialInfoTag { get; } = node.GetString("egg_material_info_tag");

    public string Size { get; } = node.GetTerm("size");
    public string OpenPackId { get; } = node.GetString("open_pack_id");
    public string GachaPackRewardSprite { get; } = node.GetAddress("gacha_pack_reward_sprite");

    /// <summary>Terms of the names of places.</summary>
    public List<string> Habitats { get; } = [];

    /// <summary>That of the first pet that may hatch.</summary>
    public ElementDescription? GetElement() => Reward.Items.FirstOrDefault()?.PetPreset.PetSkin.AvatarDescription.Element;

    public void CacheDependencies(References references)
    {
        Habitats.AddRange(_globalMapLocationIds.Select(location => references.GlobalMapLocations[location].Name));
        Habitats.AddRange(_locationHistoryIds.Select(history => references.LocationsHistories[history].Name));
    }
}
