using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Animation;

/// <summary>
/// Somebody with bones, a skin and movements:
/// <c>&lt;Body rig="rig/pet" mesh="mesh/pet(rig=rig/pet)" graph="quadruped"/&gt;</c>. Bones and sockets can be named by
/// <c>#head</c> and the like.
/// </summary>
public sealed class BodyElement : TemplateElement
{
    [Authored]
    public Rig Rig { get; set; } = null!;

    /// <summary>Made for the same rig.</summary>
    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    public AnimatorGraph? Graph { get; set; }

    /// <summary>It can fall down, see <see cref="Animation.Ragdoll"/>.</summary>
    public bool Ragdoll { get; set; }

    public override void Build(SceneObject target)
    {
        if (Rig is null)
            throw new FormatException("a body needs a rig");
        var skeleton = target.Add<Skeleton>(made => made.Rig = Rig);
        _ = skeleton.Bones;
        if (Graph is not null)
            target.Add<BodyAnimator>(animator => animator.Graph = Graph);
        if (Mesh is not null)
            target.Add<SkinnedRenderer>(skin => (skin.Mesh, skin.Material) = (Mesh, Material)).Bind(target);
        if (Ragdoll)
            target.Add<Ragdoll>();
    }
}
