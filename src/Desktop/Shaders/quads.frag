in vec2 texCoord;
in vec4 fill;

#ifdef BARE
// Most sprites have neither clip, edge, grey nor glow, and every input costs time.
uniform sampler2D page0;

out vec4 pixel;

void main()
{
    pixel = texture(page0, texCoord) * fill;
}
#else
in vec4 edge;
flat in ivec4 mode;                     // paint, rim, grey or glow, clip

uniform vec2 size;
uniform vec4 clips[128];
uniform sampler2D letters;
uniform sampler2D page0, page1, page2, page3, page4, page5, page6, page7;

out vec4 pixel;

const int LETTER = 8, PLAIN = 9, ELLIPSE = 10, VIGNETTE = 11;
const vec3 SLATE = vec3(0.97, 0.99, 1.2); // greys lean towards the violet of the screens
const float BIAS = -0.6;                // a little sharper than the card would choose

// Where each kind of quad is drawn by a program of its own, DRAWS names the kind, and nothing is left to choose.
#ifndef DRAWS
#define DRAWS mode.x
#define PAGE mode.x
#else
#define PAGE 0
#endif

vec4 picture()
{
    switch (PAGE)
    {
        case 0: return texture(page0, texCoord, BIAS);
        case 1: return texture(page1, texCoord, BIAS);
        case 2: return texture(page2, texCoord, BIAS);
        case 3: return texture(page3, texCoord, BIAS);
        case 4: return texture(page4, texCoord, BIAS);
        case 5: return texture(page5, texCoord, BIAS);
        case 6: return texture(page6, texCoord, BIAS);
        default: return texture(page7, texCoord, BIAS);
    }
}

float steepness(float value)
{
    return max(length(vec2(dFdx(value), dFdy(value))), 1e-6);
}

vec4 sprite()
{
    vec4 color = picture() * fill;
    color.rgb = color.rgb * (1 - edge.a) + edge.rgb * color.a;

    if (mode.z == 128)
        color.rgb = min(dot(color.rgb, vec3(0.3, 0.55, 0.15)) * SLATE, color.a);

    return color;
}

vec4 letter(float rim)
{
    float inside = texture(letters, texCoord).r - 128.0 / 255;     // 0 on the edge, 0.5 ten texels inside
    vec2 texel = texCoord * vec2(textureSize(letters, 0));
    float soft = length(vec2(dFdx(texel.x), dFdy(texel.x))) / 40;
    return fill * smoothstep(-soft, soft, inside + rim);
}

vec4 disc(float rim)
{
    float far = length(texCoord * 2 - 1);
    float pixelWide = steepness(far);
    float mixed = mode.x == ELLIPSE
        ? (far - rim) / max(1 - rim, 1e-4)
        : (far - rim) / pixelWide + 0.5;

    return mix(fill, edge, clamp(mixed, 0, 1)) * clamp((1 - far) / pixelWide, 0, 1);
}

// Soft darkness over plain colours would show in steps; a grain finer than one step hides them.
vec4 vignette(float clear)
{
    float share = clamp((length(texCoord - 0.5) / 0.75 - clear) / (1 - clear), 0, 1);
    float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
    vec4 color = mix(fill, edge, share);
    return vec4(color.rgb + sign(share) * grain / 255, color.a);
}

float clipped()
{
    float share = 1;

    for (int clip = mode.w; clip > 0; clip = int(clips[clip * 2 + 1].z))
    {
        vec4 room = clips[clip * 2];
        vec2 from = vec2(gl_FragCoord.x, size.y - gl_FragCoord.y) - clips[clip * 2 + 1].xy;
        vec2 left = room.zw - abs(vec2(dot(from, room.xy), dot(from, vec2(-room.y, room.x))));
        vec2 cut = clamp(left + 0.5, 0, 1);
        share *= cut.x * cut.y;
    }

    return share;
}

void main()
{
    float rim = mode.y / 255.0;

    if (DRAWS < LETTER)
        pixel = sprite();
    else if (DRAWS == LETTER)
        pixel = letter(rim);
    else if (DRAWS == PLAIN)
        pixel = fill;
    else if (DRAWS == VIGNETTE)
        pixel = vignette(rim);
    else
        pixel = disc(rim);

#ifndef UNCLIPPED
    pixel *= clipped();
#endif

    if (mode.z == 255)
        pixel.a = 0;
}
#endif
