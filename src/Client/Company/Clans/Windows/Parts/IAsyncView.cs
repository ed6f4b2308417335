namespace Murvel.Client.Company;

/// <summary>A view that waits with its panel for the server's answer.</summary>
public interface IAsyncView
{
    void SetContentLoading(bool isLoading);
}
