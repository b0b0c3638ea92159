namespace Game.Modes;

/// <summary>The cards that the player picks before a raid.</summary>
public sealed record BuildingBuffProperty(int Buff) : BuildingProperty(EBuildingProperty.Buff_Key)
{
    public override string GetDescription() => $"{Buff}";
}
