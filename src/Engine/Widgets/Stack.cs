namespace Engine;

/// <summary>Children on top of each other, in the middle; as large as the largest.</summary>
public class Stack : Widget;
