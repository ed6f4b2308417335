namespace Murvel.Shared.Serialization;

/// <summary>Is told how the objects of a tree are read. Only a check of the content has one.</summary>
public interface INodeWatcher
{
    /// <summary>The key was asked for, whether it is there or not.</summary>
    void OnRead(RawNode node, string key);

    /// <summary>All keys were gone through.</summary>
    void OnReadAll(RawNode node);

    /// <summary>The key was read as a value of this type by a getter that would also take others.</summary>
    void OnReadAs(RawNode node, string key, Type type);
}
