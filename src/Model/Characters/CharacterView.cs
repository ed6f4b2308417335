using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How a hero is presented: model, texts, skills and sounds.</summary>
public sealed class CharacterView(string id, RawNode node)
{
    public string Id { get; } = id;
    public string Prefab { get; } = node.GetAddress("prefab");
    public string Name { get; } = node.GetTerm("name");
    public string Description { get; } = node.GetTerm("description");
    public string HeroClass { get; } = node.GetString("hero_class");
    public string Image { get; } = node.GetAddress("image");
    public string HeroClassIcon { get; } = node.GetAddress("class_icon");
    public string AutoAttackSkillId { get; } = node.GetString("auto_attack_id");
    public IReadOnlyList<string> Skills { get; } = node.GetStringList("skill_id");
    public string WinSound { get; } = node.GetString("win_sound");
    public string ShopSound { get; } = node.GetString("shop_sound");
    public string DeathSound { get; } = node.GetString("death_sound");
    public string BellSound { get; } = node.GetString("bell_sound");
}
