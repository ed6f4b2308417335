namespace Murvel.Server.Company;

/// <summary>Answers some of the requests that come over the clan connection. A class that implements this is found by itself.</summary>
public interface IClanRequests
{
    void Register(ClanRequestCatalogue catalogue);
}
