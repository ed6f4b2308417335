namespace Murvel.Client.Support;

/// <summary>The port to a service that attributes installations. The desktop build has none, so no event leaves for a third party.</summary>
public interface IAttributionSdk
{
    string AppId { get; }

    string? DeviceId { get; }

    string Version { get; }

    /// <param name="isTCFSupported">The player's consent is kept where the service can read it.</param>
    /// <param name="onConversionData">Receives a JSON object about the installation, as soon as the service knows it. On any thread.</param>
    void Start(bool isTCFSupported, Action<string> onConversionData);

    void SetUid(string uid);

    void SendEvent(string name, IReadOnlyDictionary<string, string> fields);
}
