namespace SableFen.Art.Places;

/// <summary>
/// Something around a post that only one kind of zombie uses: a boss's landing points, his routes, her root. Each is a record
/// of plain data, listed in <see cref="Post.Features"/>.
/// </summary>
public abstract record PostFeature;
