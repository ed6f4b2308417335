namespace Murvel.Shared.Replay;

/// <summary>Something that a replay tells about one entity of the fight. Every kind needs a constructor without arguments.</summary>
public abstract class ReplayView
{
    /// <summary>The entity: all that is told about it carries the id of the view with which it entered.</summary>
    public short InstanceId;

    public virtual void Load(BinaryReader reader)
    {
    }

    public virtual void Save(BinaryWriter writer)
    {
    }
}
