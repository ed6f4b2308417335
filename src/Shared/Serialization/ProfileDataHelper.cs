using System.Globalization;
using Murvel.Shared.Data;
using Murvel.Shared.Migrations;

namespace Murvel.Shared.Serialization;

/// <summary>
/// The way from a save to the profile: unpacked, parsed, brought up to date by the migrations. Every error on the way
/// reaches the caller.
/// </summary>
public static class ProfileDataHelper
{
    private const int EventFields = 5;

    /// <summary>The migrated tree of a save string.</summary>
    public static RawNode ConvertSdatToJson(string sdat)
    {
        RawNode json = JSONUtil.ReadJsonUnwrap(CryptoApi.DecompressBase64Alloc(sdat, limitCheck: true));
        MigrationManager.Migrate(json);
        return json;
    }

    public static ProfileData ConvertSdatToProfileData(string sdat) => JsonToData.Deserealize<ProfileData>(ConvertSdatToJson(sdat));

    /// <summary>Migrates the tree in place.</summary>
    public static ProfileData ConvertJsonToProfileData(RawNode json)
    {
        MigrationManager.Migrate(json);
        return JsonToData.Deserealize<ProfileData>(json);
    }

    /// <summary>Reads an archive that is not in Base64.</summary>
    public static ProfileData ConvertBinaryToJson(byte[] compressedData) =>
        ConvertJsonToProfileData(JSONUtil.ReadJsonUnwrap(CryptoApi.DecompressAlloc(compressedData, limitCheck: true)));

    /// <summary>One line for the event log. The time loses its fraction.</summary>
    public static string PackSignificantEventData(SignificantEventData data) => string.Create(
        CultureInfo.InvariantCulture, $"{data.Index},{data.BuildNumber},{(long)data.Ts},{data.Revision},{data.Data}");

    public static SignificantEventData UnpackSignificantEventData(string text)
    {
        var parts = text.Split(',', EventFields);
        return new SignificantEventData
        {
            Index = int.Parse(parts[0], CultureInfo.InvariantCulture),
            BuildNumber = int.Parse(parts[1], CultureInfo.InvariantCulture),
            Ts = long.Parse(parts[2], CultureInfo.InvariantCulture),
            Revision = long.Parse(parts[3], CultureInfo.InvariantCulture),
            Data = parts[4],
        };
    }
}
