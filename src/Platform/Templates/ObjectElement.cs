/*
 * Its build step leaves the target just as it was handed over.
 */
using Murvel.Platform.Objects;

namespace Murvel.Platform.Templates;

/// <summary>A bare object.</summary>
internal sealed class ObjectElement : TemplateElement
{
    public override void Build(SceneObject target)
    {
    }
}
