namespace Engine;

/// <summary>
/// Hears what touches the trigger colliders of its own object, or what trigger its solid colliders touch: once at the
/// begin, in every later fixed step, and once at the end, also when one side is switched off. Write only the calls
/// that matter.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerBegin(Collider other)
    {
    }

    void OnTriggerStay(Collider other)
    {
    }

    void OnTriggerEnd(Collider other)
    {
    }
}
