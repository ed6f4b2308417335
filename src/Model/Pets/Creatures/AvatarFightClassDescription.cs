/*
 * Carries the texts, images and explanatory points with which windows present a fight class, read
 * from one node when it is built.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>How a pet fights, as windows explain it.</summary>
public sealed class AvatarFightClassDescription(string id, RawNode node, References references) : Description(id)
{
    public string Name { get; } = node.GetTerm("name");
    public string Description { get; } = node.GetTerm("description");
    public string Sprite { get; } = node.GetAddress("sprite");
    public string Banner { get; } = node.GetAddress("banner");
    /// <summary>
    /// Resolved during construction, so the info entries have to be available by then.
    /// </summary>
    public List<AvatarFightClassInfoDescription> Info { get; } = references.AvatarFightClassInfo.GetAll(node, "info");
    public int TutorialShowCount { get; } = node.GetInt("tutorial_show_count");
}
