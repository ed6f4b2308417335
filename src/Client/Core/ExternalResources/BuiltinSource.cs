/*
 * Reads the package from the game's resources in two steps, first its revision from a text file,
 * then its bytes. GetBytes is built upon GetRevision and takes its BinaryInfo from there. Where
 * there is no copy, both finish with null, which ExternalResource takes as a sign to look
 * elsewhere.
 */
using System.Globalization;
using Murvel.Shared.Packages;

namespace Murvel.Client.Core;

/// <summary>The copy of a package that the game carries.</summary>
internal sealed class BuiltinSource
{
    private readonly GameManager _manager;
    private readonly ReferencesPackageDescription _description;

    public BuiltinSource(GameManager manager, ReferencesPackageDescription description)
    {
        (_manager, _description) = (manager, description);
        GetRevision = new(description.Id + "_builtin_revision", ReadRevision, null);
        GetBytes = new(description.Id + "_bytes_builtin", ReadBytes, null, GetRevision);
    }

    public AsyncValue<BinaryInfo> GetRevision { get; }

    public AsyncValue<BinaryData> GetBytes { get; }

    private void ReadRevision(AsyncValue<BinaryInfo> step)
    {
        var text = _description.NoBuiltin ? null : _manager.Resources.ReadText(_description.BuiltinResourceRevision + ".txt");
        // The file holds the hash alone; the build is the running one, since this copy comes with
        // it.
        step.Finish(text is null ? null : new BinaryInfo(int.Parse(text, CultureInfo.InvariantCulture), _manager.Settings.BuildNumber));
    }

    private void ReadBytes(AsyncValue<BinaryData> step)
    {
        // Bytes without a revision count as no copy.
        var bytes = GetRevision.Value is null ? null : _manager.Resources.ReadBytes(_description.BuiltinResource + ".bytes");
        step.Finish(bytes is null ? null : new BinaryData(bytes, GetRevision.Value!));
        if (bytes is not null)
            _manager.Stage.Log.Info($"ExternalResource({_description.Id}): builtin completed");
    }
}
