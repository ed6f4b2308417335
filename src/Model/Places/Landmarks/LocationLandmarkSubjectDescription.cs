using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>An objective of landmarks. Its id says what is to be done; the subject model knows four.</summary>
public sealed class LocationLandmarkSubjectDescription(string id) : Description(id);
