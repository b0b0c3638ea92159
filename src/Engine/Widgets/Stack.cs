namespace Engine;

/// <summary>Centres its children on top of each other. It is as large as the largest child.</summary>
public class Stack : Widget;
