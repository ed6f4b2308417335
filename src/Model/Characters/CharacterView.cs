/*
 * Reads everything that presents a hero from a raw node, once, while the object is built. Texts go
 * through GetTerm, assets through GetAddress, and ids and sounds are plain strings. The setters
 * change only this object and never write back to the node.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How a hero is presented: model, texts, skills and sounds.</summary>
public sealed class CharacterView(string id, RawNode node)
{
    /// <summary>
    /// Comes from the caller, not from the node's content.
    /// </summary>
    public string Id { get; set; } = id;
    public string Prefab { get; set; } = node.GetAddress("prefab");
    public string Name { get; set; } = node.GetTerm("name");
    public string Description { get; set; } = node.GetTerm("description");
    public string HeroClass { get; set; } = node.GetString("hero_class");
    public string Image { get; set; } = node.GetAddress("image");
    public string HeroClassIcon { get; set; } = node.GetAddress("class_icon");
    public string AutoAttackSkillId { get; set; } = node.GetString("auto_attack_id");
    /// <summary>
    /// The key is singular, but it is read as a list.
    /// </summary>
    public IReadOnlyList<string> Skills { get; set; } = node.GetStringList("skill_id");
    public string WinSound { get; set; } = node.GetString("win_sound");
    public string ShopSound { get; set; } = node.GetString("shop_sound");
    public string DeathSound { get; set; } = node.GetString("death_sound");
    public string BellSound { get; set; } = node.GetString("bell_sound");
}
