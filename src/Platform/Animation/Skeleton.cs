using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Animation;

/// <summary>The bones and sockets of a rig as objects below this one, named like them.</summary>
public sealed class Skeleton : Component
{
    private Rig _rig = null!;
    private Transform[]? _bones;

    [Authored]
    public Rig Rig
    {
        get => _rig;
        set
        {
            _rig = value;
            _bones = null;
        }
    }

    /// <summary>In the order of the rig. They are made when they are first asked for, at the latest when the object wakes.</summary>
    public IReadOnlyList<Transform> Bones => _bones ??= FindOrBuild(_rig);

    /// <summary>The bone or socket of that name.</summary>
    public Transform? Find(string name)
    {
        var index = Rig.Find(name);
        return index >= 0 ? Bones[index] : Bones[0].Owner.Find(name)?.Transform;
    }

    protected override void OnCreate()
    {
        if (_rig is not null)
            _bones ??= FindOrBuild(_rig);
    }

    // A copied object has its bones already.
    private Transform[] FindOrBuild(Rig rig)
    {
        var bones = new Transform[rig.Bones.Count];
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = rig.Bones[i];
            var parent = bone.Parent < 0 ? Owner : bones[bone.Parent].Owner;
            var origin = bone.Parent < 0 ? default : rig.Bones[bone.Parent].Position;
            bones[i] = Child(parent, bone.Name);
            bones[i].LocalPosition = bone.Position - origin;
        }
        foreach (var socket in rig.Sockets)
        {
            var holder = Child(bones[socket.Bone].Owner, socket.Name);
            holder.LocalPosition = socket.Position;
            holder.LocalRotation = socket.Rotation;
        }
        return bones;
    }

    private static Transform Child(SceneObject parent, string name)
    {
        foreach (var child in parent.Children)
        {
            if (child.Name == name)
                return child.Transform;
        }
        var made = new SceneObject(parent.Stage, name, new Transform()) { Layer = parent.Layer };
        made.Attach(parent);
        return made.Transform;
    }
}
