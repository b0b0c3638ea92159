namespace Game.Battle;

/// <summary>Something wrong in a map file, with its line and column (both from 1).</summary>
public readonly record struct MapProblem(int Line, int Column, string Message);
