using System.Numerics;

namespace Murvel.Platform.Objects;

public static class Copying
{
    /// <summary>Copies the component's whole object and gives the copy's component: how lists fill themselves with rows.</summary>
    public static T Copy<T>(this T template, SceneObject? parent = null) where T : Component
    {
        var copier = new ObjectCopier();
        copier.Copy(template.Owner).Attach(parent);
        return copier.TwinOf(template);
    }

    /// <summary>The same, at a place in the world.</summary>
    public static T Copy<T>(this T template, SceneObject? parent, Vector3 position, Quaternion rotation) where T : Component
    {
        var copier = new ObjectCopier();
        copier.Copy(template.Owner).Place(parent, position, rotation);
        return copier.TwinOf(template);
    }
}
