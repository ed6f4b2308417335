namespace Murvel.Client.Support;

/// <summary>The port to a service that attributes installations. The desktop build has none, so no event leaves for a third party.</summary>
public interface IAttributionSdk
{
    string AppId { get; }

    string? DeviceId { get; }

    void Start();

    void SetUid(string uid);

    void SendEvent(string name, IReadOnlyDictionary<string, string> fields);
}
