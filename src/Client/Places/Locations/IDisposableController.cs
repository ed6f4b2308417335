namespace Murvel.Client.Places;

/// <summary>A view that the location disposes when it goes.</summary>
public interface IDisposableController
{
    void Dispose();
}
