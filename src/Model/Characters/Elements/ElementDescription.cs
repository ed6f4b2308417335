using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>An element of creatures and damage, and the element that it beats.</summary>
public sealed class ElementDescription(string id, RawNode node, References references) : Description(id)
{
    private readonly string _effectiveVsId = node.GetId<ElementDescription>("effective_vs");

    public string Icon { get; } = node.GetAddress("icon");

    public string IconRhombus { get; } = node.GetAddress("icon_rhombus");

    public string BgImage { get; } = node.GetAddress("bg_image");

    /// <summary>The same, for a picture that fills a window.</summary>
    public string Scenery { get; } = node.GetAddress("scenery");

    public string Name { get; } = node.GetTerm("name");

    public Vector4 BgColor { get; } = ReadColor(node, "bg_color");

    public Vector4 BgGradientColor { get; } = ReadColor(node, "bg_gradient_color");

    public Vector4 Color { get; } = ReadColor(node, "color");

    public Vector4 CodexMasteryQuestColor { get; } = ReadColor(node, "codex_mastery_quest_color");

    /// <summary>Multiplies the damage against <see cref="EffectiveVs"/>.</summary>
    public float EffectiveAttackMod { get; } = node.GetFloat("effective_attack_mod", 1);

    public FxView? SpawnFx { get; } = references.FxViews.GetByKeyIfContains(node, "spawn_fx_view_id");

    public FxView? DespawnFx { get; } = references.FxViews.GetByKeyIfContains(node, "despawn_fx_view_id");

    public ElementViewDescription View { get; } = new(node.GetNode("view"));

    public IReadOnlyList<MasteryAbilityDescription> MasteryAbilities { get; } = references.MasteryAbilities.GetAll(node, "mastery_abilities");

    /// <summary>The element that this one beats.</summary>
    public ElementDescription? EffectiveVs { get; private set; }

    /// <summary>The element that beats this one.</summary>
    public ElementDescription? CountersEffectiveVs { get; private set; }

    public bool CheckEffectiveVs(ElementDescription? defenceElement) => EffectiveVs is not null && EffectiveVs == defenceElement;

    public void CacheDependencies(References registry)
    {
        EffectiveVs = _effectiveVsId.Length > 0 ? registry.Elements[_effectiveVsId] : null;
        CountersEffectiveVs = registry.Elements.Values.FirstOrDefault(element => element._effectiveVsId == Id);
    }

    private static Vector4 ReadColor(RawNode node, string key)
    {
        if (node.GetColorInHexFormat(key, fallbackA: -1) is { W: >= 0 } color)
            return color;

        GameLog.Warning($"ElementDescription: Can't parse {key}: {node.GetString(key)}");
        return Vector4.One;
    }
}
