namespace Play;

/// <summary>How often one attack of a boss was cast, and how many of those casts hurt the hero.</summary>
public sealed record AttackTally(string Boss, string Attack, int Casts, int Landed);
